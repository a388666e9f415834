-- The scenes of a literacy lesson. Each is a class that builds on Lesson and ends with self:Finish().
local function shuffled(list)
  for i = #list, 2, -1 do
    local k = math.random(i)
    list[i], list[k] = list[k], list[i]
  end
  return list
end
local function textOf(object) return object:FindBelow("character"):Get("Text") end

Lesson = class("Lesson")

function Lesson:Start()
  self.word = self.object:Get("LessonWord")
  self.panda = self.object:FindBelow("panda"):Get("Armature")
  self.won, self.stars = 0, { self.object:FindBelow("stars"):Child(0) }
  for i = 2, self.goal do self.stars[i] = Clone(self.stars[1], self.stars[1]:Parent()) end
  StartTask(self, function()
    Wait(0.3)
    self:Begin()
  end)
  if self.Ask then StartTask(self, function() self:Remind() end) end
end

-- A child that only waits is told again what to do, and after that also shown. A lesson has `Ask`, which says it, and
-- `Wanted`, which gives the thing to be touched.
function Lesson:Remind()
  local finger = self.object:FindBelow("finger")
  self.idle, self.reminded = 0, 0
  while not self.over do
    Wait(0.5)
    self.idle = self.idle + 0.5
    if self.idle >= 6 and not self.over then
      self.idle, self.reminded = 0, self.reminded + 1
      self:Ask()
      local wanted = self.reminded > 1 and self.Wanted and self:Wanted()
      if wanted then
        finger:SetPosition(wanted:Position())
        finger:SetActive(true)
      end
    end
  end
end

function Lesson:Update()
  if not self.idle or not Pointer.WentDown() then return end
  self.idle, self.reminded = 0, 0
  local finger = self.Wanted and self.object:FindBelow("finger")
  if finger then finger:SetActive(false) end
end

-- The first of a list that is still to be touched.
local function firstLeft(entries)
  for _, entry in ipairs(entries or {}) do
    if entry.own and not entry.done then return entry.tile end
  end
end

-- One of the lesson's character, or of the others.
function Lesson:Own() return { id = self.word.id, character = self.word.character, own = true } end
function Lesson:Others(count)
  local list = {}
  for i, other in ipairs(self.word.others) do list[i] = { id = other.id, character = other.character } end
  shuffled(list)
  while #list > count do list[#list] = nil end
  return list
end

-- Puts a character on a tile; `tapped` hears which one was touched. The right ones are named "right1" and so on.
function Lesson:Tile(parent, entry, tapped)
  local tile = Create("Lessons/Tile", parent)
  if entry.own then self:NameRight(tile) end
  textOf(tile).text = entry.character
  entry.tile = tile
  tile:Get("Button").click:Add(function() if not self.over then tapped(tile, entry) end end)
  tile:SetLocalScale(Vec3(0, 0, 1))
  ScaleTo(tile, { 1, 1 }, { time = 0.3, delay = 0.05 * tile:SiblingIndex(), ease = "OutBack" })
  return tile
end

function Lesson:NameRight(object)
  self.rights = (self.rights or 0) + 1
  object:SetName("right" .. self.rights)
end

-- A star flies to its place.
function Lesson:Star(from)
  self.won = self.won + 1
  local place = self.stars[self.won]
  self.word:Sound("star")
  if not place then return end
  local flying = Create("ui/Star", self.object)
  flying:SetPosition(from:Position())
  MoveTo(flying, Vec2(place:Position().x, place:Position().y), { time = 0.5, ease = "InOutQuad", done = function()
    Destroy(flying)
    place:Get("Image").picture = "Sprites/Things/star"
    PunchScale(place, 0.4, { time = 0.4 })
  end })
end

-- Never scold: the thing wobbles and says its own name.
function Lesson:Wrong(object, entry)
  PunchTurn(object, 12, { time = 0.5 })
  self.word:Sound("wrong")
  if entry then self.word:Say(entry.id) end
end

function Lesson:Finish()
  if self.over then return end
  self.over = true
  StartTask(self, function()
    Wait(0.8)
    self.panda:Play("happy")
    self.word:Sound("fanfare")
    Wait(1.8)
    LevelSceneHelper[self.complete]()
  end)
end

-- A thing turns into its character, or a present opens; then the child says it, three times.
Recognize = class("Lesson.Recognize", Lesson)
Recognize.goal, Recognize.complete = 3, "CompleteRecognize"

function Recognize:Begin()
  self.card, self.finger = self.object:FindBelow("card"), self.object:FindBelow("finger")
  self.thing, self.character = self.card:Child("thing"), self.card:Child("character")
  if self.word.hasPicture then self.thing:Get("Image").picture = self.word.picture end
  self.thing:SetActive(true)
  self.character:Get("Text").text = self.word.character
  self.card:Child("pinyin"):Get("Text").text = self.word.pinyin
  PunchScale(self.thing, 0.2, { time = 0.5 })
  self.card:Get("Button").click:Add(function() self:Tapped() end)
  self.finger:SetActive(true)
  self.ready = true
end

function Recognize:Tapped()
  if not self.ready or self.over then return end
  self.ready = false
  self.finger:SetActive(false)
  StartTask(self, function()
    if not self.turned then self:Turn() end
    self.panda:Play("talk", 1)
    self.word:Say()
    PunchScale(self.character, 0.15, { time = 0.5 })
    Wait(1.2)
    self.object:FindBelow("bubble"):SetActive(true)  -- the child's turn
    Wait(1.3)
    self:Star(self.character)
    self.object:FindBelow("bubble"):SetActive(false)
    if self.won == self.goal then return self:Finish() end
    self.finger:SetActive(true)
    self.ready = true
  end)
end

function Recognize:Turn()
  self.turned = true
  self.word:Sound("pop")
  ScaleTo(self.thing, { 0, 1 }, { time = 0.25, ease = "InQuad" })
  Wait(0.25)
  self.character:SetActive(true)
  self.character:SetLocalScale(Vec3(0, 1, 1))
  ScaleTo(self.character, { 1, 1 }, { time = 0.35, ease = "OutBack" })
  self.card:Child("pinyin"):SetActive(true)
  Wait(0.4)
end

-- First the character is found in a word, then three times among others.
Study = class("Lesson.Study", Lesson)
Study.goal, Study.complete = 4, "CompleteStudy"

function Study:Begin()
  local row, picture = self.object:FindBelow("word"), self.object:FindBelow("picture")
  picture:Get("Image").picture = self.word.picture
  self.entries = {}
  self:Ask()
  for _, code in utf8.codes(self.word.word) do
    local entry = { character = utf8.char(code) }
    entry.own = entry.character == self.word.character
    self.entries[#self.entries + 1] = entry
    self:Tile(row, entry, function(tile, found)
      if self.found then return end
      if not found.own then return self:Wrong(tile) end
      self.found, self.entries = true, nil
      self.word:Say()
      self:Star(tile)
      StartTask(self, function()
        Wait(1.4)
        row:SetActive(false)
        picture:SetActive(false)
        self:Search()
      end)
    end)
  end
end

function Study:Ask() self.word:SayText("Lesson/find") end
function Study:Wanted() return firstLeft(self.entries) end

function Study:Search()
  self.rights = 0
  local field, list = self.object:FindBelow("field"), self:Others(5)
  field:SetActive(true)
  for _ = 1, 3 do list[#list + 1] = self:Own() end
  self.entries = list
  for i, entry in ipairs(shuffled(list)) do
    local tile = self:Tile(field, entry, function(tile, tapped)
      if tapped.done then return end
      if not tapped.own then return self:Wrong(tile, tapped) end
      tapped.done = true
      self.word:Say()
      self:Star(tile)
      FadeTo(tile, 0.35, { time = 0.3 })
      if self.won == self.goal then self:Finish() end
    end)
    tile:SetAnchoredPosition(Vec2(((i - 1) % 4 - 1.5) * 205 + math.random(-12, 12), (i <= 4 and 100 or -100) + math.random(-10, 10)))
  end
end

-- Balloons rise; those with the right character are popped.
Balloons = class("Lesson.Balloons", Lesson)
Balloons.goal, Balloons.complete = 4, "CompletePractise"

function Balloons:Begin()
  self.field, self.sample, self.lanes = self.object:FindBelow("field"), self.object:FindBelow("sample"), 0
  self:Ask()
  textOf(self.object:FindBelow("bubble")).text = self.word.character
  while not self.over do
    self:Rise()
    Wait(1.1)
  end
end

function Balloons:Ask() self.word:SayText("Lesson/pop") end

function Balloons:Rise()
  self.lanes = self.lanes + 1
  local entry = self.lanes % 2 == 1 and self:Own() or self:Others(1)[1]
  local balloon, size = Clone(self.sample, self.field), self.field:Size()
  local x = ((self.lanes * 2) % 5 - 2) * size.x / 5
  textOf(balloon).text = entry.character
  balloon:Get("Image").picture = "Sprites/Lesson/balloon_" .. ({ "literacy", "pinyin", "english", "math", "knowledge" })[self.lanes % 5 + 1]
  balloon:SetAnchoredPosition(Vec2(x, -480))
  balloon:SetActive(true)
  balloon:SetName(entry.own and "right" or "wrong")
  balloon:Get("Button").click:Add(function()
    if self.over or entry.done then return end
    if not entry.own then return self:Wrong(balloon, entry) end
    entry.done = true
    balloon:SetName("popped")
    self.word:Sound("pop")
    self.word:Say()
    self:Star(balloon)
    StopTweens(balloon)
    ScaleTo(balloon, { 1.4, 1.4 }, { time = 0.15 })
    FadeTo(balloon, 0, { time = 0.15, done = function() Destroy(balloon) end })
    if self.won == self.goal then self:Finish() end
  end)
  MoveLocalTo(balloon, { x, 480 }, { time = 7, ease = "Linear", done = function() Destroy(balloon) end })
end

-- The right characters are dragged into a basket.
Basket = class("Lesson.Basket", Lesson)
Basket.goal, Basket.complete = 3, "CompletePractise"

function Basket:Begin()
  self.basket, self.finger, self.tiles = self.object:FindBelow("basket"), self.object:FindBelow("finger"), {}
  textOf(self.basket).text = self.word.character
  self.word:SayText("Lesson/collect")
  local field, list = self.object:FindBelow("field"), self:Others(3)
  for _ = 1, 3 do list[#list + 1] = self:Own() end
  for i, entry in ipairs(shuffled(list)) do
    local tile = self:Tile(field, entry, function() end)
    tile:SetAnchoredPosition(Vec2((i - 3.5) * 150, i % 2 == 0 and 50 or -50))
    self.tiles[i] = { object = tile, entry = entry, home = tile:AnchoredPosition() }
  end
  Wait(1)
  for _, tile in ipairs(self.tiles) do
    if tile.entry.own then return self:Show(tile.object) end
  end
end

-- The finger drags once more until the child does.
function Basket:Show(tile)
  while not self.held and self.won == 0 do
    self.finger:SetActive(true)
    self.finger:SetPosition(tile:Position())
    MoveTo(self.finger, Vec2(self.basket:Position().x, self.basket:Position().y), { time = 1.2, ease = "InOutQuad" })
    Wait(1.8)
  end
  self.finger:SetActive(false)
end

function Basket:Update()
  if not self.tiles or self.over then return end
  local at = Pointer.World()
  if Pointer.WentDown() then
    for _, tile in ipairs(self.tiles) do
      local box = tile.object:WorldBounds()
      if not tile.done and at.x > box.x and at.x < box.x + box.width and at.y > box.y and at.y < box.y + box.height then
        self.held = tile
        self.finger:SetActive(false)
        StopTweens(tile.object)
        tile.object:SetSiblingIndex(-1)
        self.word:Say(tile.entry.id)
      end
    end
  end
  local tile = self.held
  if not tile then return end
  if Pointer.IsDown() then return tile.object:SetPosition(Vec3(at.x, at.y, 0)) end
  self.held = nil
  local basket = self.basket:Position()
  local inside = math.abs(at.x - basket.x) < 2 and math.abs(at.y - basket.y) < 1.6
  if inside and tile.entry.own then
    tile.done = true
    self.word:Sound("right")
    self:Star(tile.object)
    ScaleTo(tile.object, { 0, 0 }, { time = 0.3 })
    PunchScale(self.basket, 0.1, { time = 0.4 })
    if self.won == self.goal then self:Finish() end
  else
    if inside then self:Wrong(self.basket) end
    MoveLocalTo(tile.object, tile.home, { time = 0.3, ease = "OutQuad" })
  end
end

-- Two of each kind are found under turned cards.
Pairs = class("Lesson.Pairs", Lesson)
Pairs.goal, Pairs.complete = 3, "CompletePractise"

function Pairs:Ask() self.word:SayText("Lesson/pairs") end

-- Any card, or the one that goes with the open one.
function Pairs:Wanted()
  for _, entry in ipairs(self.ready and self.cards or {}) do
    if not entry.open and (not self.first or self.first.id == entry.id) then return entry.tile end
  end
end

function Pairs:Begin()
  self:Ask()
  local list, field = { self:Own(), self:Own() }, self.object:FindBelow("field")
  for _, other in ipairs(self:Others(2)) do
    list[#list + 1] = other
    list[#list + 1] = { id = other.id, character = other.character }
  end
  for i, entry in ipairs(list) do entry.name = ("pair%d_%d"):format((i + 1) // 2, (i + 1) % 2 + 1) end
  for _, entry in ipairs(shuffled(list)) do
    local tile = self:Tile(field, entry, function(tile, tapped) self:Turn(tile, tapped) end)
    entry.text = textOf(tile)
    tile:SetName(entry.name)
  end
  Wait(2.2)  -- time to look
  for _, entry in ipairs(list) do self:Flip(entry, false) end
  self.cards, self.ready = list, true
end

function Pairs:Flip(entry, open)
  entry.open = open
  ScaleTo(entry.tile, { 0, 1 }, { time = 0.12, done = function()
    entry.text.text = open and entry.character or "?"
    entry.text.color = open and "#3B3A5A" or "#E8C890"
    ScaleTo(entry.tile, { 1, 1 }, { time = 0.12 })
  end })
end

function Pairs:Turn(tile, entry)
  if not self.ready or entry.open then return end
  self:Flip(entry, true)
  self.word:Say(entry.id)
  local first = self.first
  if not first then
    self.first = entry
    return
  end
  self.first, self.ready = nil, false
  StartTask(self, function()
    Wait(0.8)
    if first.id == entry.id then
      self:Star(tile)
      PunchScale(first.tile, 0.15, { time = 0.4 })
      PunchScale(tile, 0.15, { time = 0.4 })
      if self.won == self.goal then return self:Finish() end
    else
      Wait(0.5)
      self:Flip(first, false)
      self:Flip(entry, false)
    end
    self.ready = true
  end)
end

-- The mascot says a character, the child finds it.
Listen = class("Lesson.Listen", Lesson)
Listen.goal, Listen.complete = 4, "CompletePractise"

function Listen:Begin()
  self.field = self.object:FindBelow("field")
  self.object:FindBelow("speaker"):Get("Button").click:Add(function() self:Ask() end)
  self.word:SayText("Lesson/listen")
  Wait(1.6)
  self:Next()
end

function Listen:Ask()
  if not self.wanted then return end
  self.panda:Play("talk", 1)
  self.word:Say(self.wanted.id)
end

function Listen:Wanted() return self.wanted and self.wanted.tile end

function Listen:Next()
  for _, tile in ipairs(self.field:Children()) do Destroy(tile) end
  local list = self:Others(2)
  table.insert(list, self:Own())
  -- The lesson's character first and last, one of the others in between.
  self.wanted = self.won % 2 == 0 and list[3] or list[1]
  for _, entry in ipairs(shuffled(list)) do
    local tile = self:Tile(self.field, entry, function(tile, tapped) self:Answer(tile, tapped) end)
    tile:SetName(entry == self.wanted and "right" or "wrong")
  end
  self:Ask()
end

function Listen:Answer(tile, entry)
  if not self.wanted then return end
  if entry ~= self.wanted then return self:Wrong(tile, entry) end
  self.wanted = nil
  self.word:Sound("right")
  self:Star(tile)
  PunchScale(tile, 0.2, { time = 0.4 })
  if self.won == self.goal then return self:Finish() end
  StartTask(self, function()
    Wait(1.2)
    self:Next()
  end)
end
