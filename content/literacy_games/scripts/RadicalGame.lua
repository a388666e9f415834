-- The child finds the three of six characters that have the lesson's radical. The game never waits for a sound or a
-- card, since one that fails to load never calls back.
RadicalGame = class("Radicals.Game", LessonGame)

local function split(text, mark)
  local parts = {}
  for part in text:gmatch("[^" .. mark .. "]+") do parts[#parts + 1] = part end
  return parts
end

function RadicalGame:Part(name) return self.object:FindBelow(name) end

function RadicalGame:Start()
  self.voice, self.effects = self:Part("voice"):Get("AudioSource"), self:Part("effect"):Get("AudioSource")
  self.panda, self.finger = self:Part("panda"):Get("Armature"), self:Part("finger")
  self.found, self.results, self.taps = 0, {}, {}
  local name, examples, others = table.unpack(split(RadicalSceneHelper.ReadText "words.txt", "|"))
  if not others then return self:Leave() end
  if RadicalSceneHelper.EnablePlayBgAudio() then
    AudioHelper.PlayAudio(self:Part("music"):Get("AudioSource"), "Music/lesson", true)
  end
  self:Part("name"):Get("Text").text = name
  RadicalSceneHelper.CreateSprite(function(picture)
    local image = self:Part("radical")
    image:Get("Image").picture = picture
    image:SetActive(true)
  end)
  self:Deal(split(examples, ","), split(others, ","))
  self:Part("btnListen"):Get("Button").click:Add(function() self:Say("task") end)
  StartTask(self, function()
    Wait(1)
    self:Say("task")
  end)
end

function RadicalGame:Leave()
  RadicalSceneHelper.FetchAgain()
  StartTask(self, function()
    Wait(1)
    GameManager.GetInstance():ShowMsg("未找到练一练资源", function() RadicalSceneHelper.ActionBack() end)
  end)
end

function RadicalGame:Say(sound) RadicalSceneHelper.PlayAudioStreamingAssets(self.voice, sound, function() end) end

function RadicalGame:Deal(examples, others)
  self.entries = {}
  local function add(entry) table.insert(self.entries, math.random(#self.entries + 1), entry) end
  for i, character in ipairs(examples) do add { character = character, example = i } end
  for _, other in ipairs(others) do add { character = split(other, ":")[1], id = split(other, ":")[2] } end
  self.goal = #examples
  for _, entry in ipairs(self.entries) do
    entry.tile = Create("Radicals/Tile", self:Part("field"))
    entry.tile:SetName(entry.example and "right" .. entry.example or "wrong")
    entry.tile:FindBelow("character"):Get("Text").text = entry.character
    entry.tile:Get("Button").click:Add(function() self:Answer(entry) end)
  end
end

function RadicalGame:Update() if self.entries then self:Watch() end end
function RadicalGame:Wanted()
  for _, entry in ipairs(self.entries) do
    if entry.example and not entry.done then return entry.tile end
  end
end

function RadicalGame:Answer(entry)
  if self.found == self.goal then return end
  if entry.done then return self:Say("word" .. entry.example) end
  local turn = self.found + 1
  self.taps[turn] = (self.taps[turn] or 0) + 1
  if not entry.example then
    self:Wobble(entry.tile)
    return AudioHelper.PlayAudio(self.voice, "Exam/1200/" .. entry.id)
  end
  entry.done, self.found, self.results[turn] = true, turn, self.taps[turn] == 1 and 1 or 0
  self:Sound("right")
  self:Say("word" .. entry.example)
  LessonGame.LightStar(self:Part("stars"):Child(turn - 1))
  RadicalSceneHelper.CreateCard(entry.example, function(index, card)
    card.object:SetParent(entry.tile:FindBelow("cardPlace"))
    card:Play(tostring(index), 1)
  end)
  if self.found == self.goal then self:Finish() end
end

function RadicalGame:Finish()
  local item, user = RadicalSceneHelper.ItemId, RadicalSceneHelper.UserId()
  RadicalListSet.SyncApiCount(item, user, self.taps, function() end)
  RadicalListSet.Saveresult(item, user, self.results, self.taps, function() end)
  StartTask(self, function()
    Wait(1.8)
    self:Celebrate()
    RadicalSceneHelper.ShowGoldCollector(5, 0, function() RadicalSceneHelper.Complete() end)
  end)
end
