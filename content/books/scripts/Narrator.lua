-- Reads an English picture book aloud and highlights each word. Sentence s is on the object "Page" .. 2 * s.
Narrator = class("Books.Narrator", ILScriptBehaviour)

local function sentenceOf(spread) return FindObject("Page" .. 2 * spread):Child("sentence"):Get("Text") end

function Narrator:Listen(event, action) table.insert(self.listeners, Bus.Listen(event, action)) end

function Narrator:Start()
  self.voice, self.listeners, self.sentences = self.object:Get("AudioSource"), {}, {}
  self.count, self.turn = Preferences.GetInt("PaperLengthCount"), 0
  for spread = 1, self.count do
    self.sentences[spread] = sentenceOf(spread).text
    -- "viewWillDisappear" is sent when a page has stopped moving, despite its name.
    self:Listen(("Page%dviewWillDisappear"):format(2 * spread), function() self:Speak(spread, 0.2) end)
  end
  self:Listen("BookTranslate", function() self:Translate(true) end)
  self:Listen("StopBookTranslate", function() self:Translate(false) end)
  self:Listen("OpenAutoPageTurning", function()
    if self.hasSpoken then Bus.Send("AutoClip") end
  end)
  self:Translate(Preferences.GetInt("IsAutoTranslate") == 1)
  self:Speak(1, 1.2)
end

function Narrator:OnDestroy()
  for _, listener in ipairs(self.listeners or {}) do Bus.RemoveListener(listener) end
end

function Narrator:Translate(on)
  for spread = 1, self.count do FindObject("Page" .. 2 * spread):Child("translation"):SetActive(on) end
end

function Narrator:Speak(spread, delay)
  if self.spread then sentenceOf(self.spread).text = self.sentences[self.spread] end
  self.voice:Stop()
  self.turn, self.spread, self.hasSpoken = self.turn + 1, spread, false
  local turn, label, sentence = self.turn, sentenceOf(spread), self.sentences[spread]
  StartTask(self, function()
    Wait(delay)
    if turn ~= self.turn then return end
    local clip = ResourcesUtil.Load(("%sAudios/%d.mp3"):format(self:GetStringParam("folder", ""), spread - 1))
    if clip then self.voice:Play(clip) end
    -- Each word is highlighted for a time that suits its number of letters.
    for from, word, to in sentence:gmatch "()(%S+)()" do
      label.text = ("%s<color=#F2643F>%s</color>%s"):format(sentence:sub(1, from - 1), word, sentence:sub(to))
      Wait((clip and AudioHelper.ClipLength(clip) or 1.5) * (#word + 1) / (#sentence + 1))
      if turn ~= self.turn then return end
    end
    label.text = sentence
    Wait(0.5)
    if turn ~= self.turn then return end
    self.hasSpoken = true
    if spread == self.count then
      Bus.Send("PlayerEnd")
    elseif Preferences.GetInt("IsAutoClip") == 1 then
      Bus.Send("AutoClip")
    end
  end)
end
