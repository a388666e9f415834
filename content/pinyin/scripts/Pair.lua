-- A game of pinyin lessons: the child taps the picture of the highlighted sound. A tap on a sound highlights it.
Pair = class("Pinyin.Pair", Game)
Pair.name = "pair"

function Pair:Show(round)
  local sounds = self:Part("sounds")
  Game.Clear(sounds)
  Game.Clear(self.field)
  self.left = {}
  for i, pair in ipairs(Game.Shuffled(round.pairs)) do
    local entry = { pair = pair }
    entry.letters = self:Tile(sounds, pair.text, nil, function() self:Light(entry) end)
    self.left[i] = entry
  end
  for _, entry in ipairs(Game.Shuffled(self.left)) do
    entry.picture = self:Tile(self.field, nil, "Sprites/" .. entry.pair.picture, function() self:Try(entry) end)
  end
  self:Light(self.left[1])
end

function Pair:Light(entry)
  self:Say(entry.pair.sound)
  if entry.isDone then return end
  self.lit = entry
  for _, other in ipairs(self.left) do other.letters:Child("glow"):SetActive(other == entry) end
  self:Want(entry.picture)
end

function Pair:Try(entry)
  if entry.isDone then return end
  if entry ~= self.lit then return self:Wrong(entry.picture, entry.pair.after) end
  entry.isDone = true
  for i = #self.left, 1, -1 do
    if self.left[i] == entry then table.remove(self.left, i) end
  end
  self:Right(entry.picture)
  self:Join(entry)
  if #self.left == 0 then return self:Solved(entry.letters, entry.pair.after) end
  StartTask(self, function()
    self:SayAndWait(entry.pair.after)
    Wait(0.4)
    self:Light(self.left[1])
  end)
end

-- The picture moves from its tile to its sound.
function Pair:Join(entry)
  local picture, seat = entry.picture:Child("picture"), entry.letters:Child("seat")
  entry.letters:Child("glow"):SetActive(false)
  entry.letters:Get("Image").color = "#C9F2D8"
  picture:SetParent(seat, true)
  MoveLocalTo(picture, { 0, 0 }, { time = 0.45, ease = "OutBack" })
  ScaleTo(picture, { 0.7, 0.7 }, { time = 0.45 })
  FadeTo(entry.picture, 0, { time = 0.3 })
end
