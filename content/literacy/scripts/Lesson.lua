-- What the scenes of a literacy lesson share. The class of each scene builds on this one and ends with self:Finish().
Lesson = class("Lesson", LessonGame)

function Lesson.TextOf(object) return object:FindBelow("character"):Get("Text") end

-- The backdrops' sky, hills and things. There are seven, so that a game's backdrop changes from level to level.
local backdrops = {
  { "day", "green", "deciduous-tree", "tulip" }, { "berry", "blossom", "rainbow", "cherry-blossom" },
  { "sea", "sand", "palm-tree", "spiral-shell" }, { "evening", "autumn", "hut", "maple-leaf" },
  { "day", "snow", "evergreen-tree", "snowman" }, { "morning", "green", "house-with-garden", "sunflower" },
  { "evening", "sand", "cactus", "camel" },
}

function Lesson:ShowBackdrop()
  local sky, hills, large, small = table.unpack(backdrops[(self.word.id - 1) % #backdrops + 1])
  local pictures = { sky = "Scenery/sky_" .. sky, far = "Scenery/hills_" .. hills .. "_far",
    near = "Scenery/hills_" .. hills .. "_near", landmark = "Things/150/" .. large, detail = "Things/64/" .. small }
  for name, picture in pairs(pictures) do self.object:FindBelow(name):Get("Image").picture = "Sprites/" .. picture end
  -- White cards and buttons would not be visible on white snow, so the hills are light blue.
  if hills == "snow" then self.object:FindBelow("near"):Get("Image").color = "#CFE4F7" end
end

function Lesson:Start()
  self.word = self.object:Get("LessonWord")
  self:ShowBackdrop()
  self.panda = self.object:FindBelow("panda"):Get("Armature")
  self.won, self.finger = 0, self.object:FindBelow("finger")
  self:ShowStars(self.goal)
  StartTask(self, function()
    Wait(0.3)
    self:Begin()
  end)
end

function Lesson:OnDestroy() LevelSceneHelper.HideSpeaker() end

-- Gives hints to a child that does nothing. Scenes without the function `Wanted`, which returns the next object to
-- touch, move the pointing finger themselves.
function Lesson:Update() if self.Wanted and self.finger then self:Watch() end end

-- The first right tile that has not been touched yet.
function Lesson.FirstLeft(entries)
  for _, entry in ipairs(entries or {}) do
    if entry.own and not entry.done then return entry.tile end
  end
end

-- `Own` describes a tile with the lesson's character, `Others` some tiles with other characters.
function Lesson:Own() return { id = self.word.id, character = self.word.character, own = true } end
function Lesson:Others(count)
  local list = {}
  for i, other in ipairs(self.word.others) do list[i] = { id = other.id, character = other.character } end
  return { table.unpack(Lesson.Shuffled(list), 1, count) }
end

-- Makes a tile with a character; `tapped` is called with the touched tile. The right ones are named "right1" and so on.
function Lesson:Tile(parent, entry, tapped)
  local tile = Create("Lessons/Tile", parent)
  if entry.own then self:NameRight(tile) end
  Lesson.TextOf(tile).text = entry.character
  entry.tile = tile
  tile:Get("Button").click:Add(function() if not self.over then tapped(tile, entry) end end)
  LessonGame.PopIn(tile)
  return tile
end

function Lesson:NameRight(object)
  self.rights = (self.rights or 0) + 1
  object:SetName("right" .. self.rights)
end

function Lesson:Sound(name) self.word:Sound(name) end

function Lesson:Star(from)
  self.won = self.won + 1
  self:Sound("star")
  if self.stars[self.won] then self:FlyStar(from, self.stars[self.won]) end
end

-- After a wrong choice, the chosen character's own name is said.
function Lesson:Wrong(object, entry)
  self:Wobble(object)
  if entry then self.word:Say(entry.id) end
end

function Lesson:Finish()
  if self.over then return end
  self.over = true
  LevelSceneHelper.AnswerRightSpeaker()
  StartTask(self, function()
    Wait(0.8)
    self:Celebrate()
    if self.Leaving then self:Leaving() end
    LevelSceneHelper[self.complete]()
  end)
end
