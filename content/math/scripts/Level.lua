-- What the scenes of a mathematics level share. The package's script ends with `MathLevel`, which has the tasks of each
-- scene. Each kind of scene is a class that builds on this one: `Lay` puts a task on the board, `Next` returns the next
-- thing to touch (and where to drag it), and `Solved` is called when the task is done.
Level = class("Math.Level", LessonGame)

function Level:Start()
  self.number = tonumber(Scenes.ActiveName():match("%d+"))
  self.tasks, self.done = MathLevel.scenes[self.number], 0
  self.board, self.finger = self.object:Child("board"), self.object:Child("finger")
  self.voice, self.effects = self.object:Get("AudioSource"), self.object:Child("effects"):Get("AudioSource")
  self.object:Child("backdrop"):Get("Image").picture = "MathSprites/Lesson/backdrop" .. MathLevel.id % 4
  self:ShowStars(#self.tasks)
  self:CallMascot()
  LevelSceneHelper.SetSceneProgress(#self.tasks, 0)
  StartTask(self, function()
    Wait(1)
    self:NextTask()
  end)
end

function Level:CallMascot()
  if self.number == 3 then return LevelSceneHelper.ShowLeftTips(-110) end
  if self.number == 4 then return LevelSceneHelper.ShowRightTips(-110) end
  LevelSceneHelper.ShowBottomTips(self.object:WorldBounds().x * 100 + 185)
end

function Level:Say(clip, whenSaid) LevelSceneHelper.PlayTipsAudio(self.voice, clip, whenSaid or function() end) end
function Level:SayNumber(number)
  self.voice:Stop()
  self.effects:Play("Audios/MathNumbers/" .. number)
end
function Level:Write(words) self.object:FindBelow("question"):Get("Text").text = words end

function Level:NextTask()
  while self.board:ChildCount() > 0 do Destroy(self.board:Child(0)) end
  self.task, self.formula = self.tasks[self.done + 1], nil
  if not self.task then return self:Leave() end
  self:Write(self.task.question)
  self:Lay(self.task)
  self.isOpen = true
  -- An animated hand shows where to touch first: in level 1, and in scenes where that does not give the answer away.
  local isShown = self.done == 0 and (self.showsFirstTouch or MathLevel.id == 1)
  self.idle, self.reminded = isShown and Level.Patience - 4 or 0, isShown and 1 or 0
  self.isIntroduced = not isShown
  self:Say(self.task.say)
end

function Level:Leave()
  if self.number == #MathLevel.scenes then return LevelSceneHelper.Complete() end
  if self.number == 1 then return LevelSceneHelper.LoadVideoAndScene("lesson.mp4", "scene_2") end
  LevelSceneHelper.LoadScene("scene_" .. self.number + 1, true)
end

function Level:Solved()
  self.isOpen, self.done = false, self.done + 1
  LevelSceneHelper.SetSceneProgress(#self.tasks, self.done)
  LessonGame.LightStar(self.stars[self.done])
  if self.formula then self.formula.text = self.task.solution end
  StartTask(self, function()
    Wait(0.5)
    self:Sound("right")
    self:Write(self.task.result)
    self:Say(self.task.answer, function() self:NextTask() end)
  end)
end

function Level:Wrong(object)
  self:Wobble(object)
  LevelSceneHelper.SetWrong(self.number - 1, 1)
end

function Level:Update()
  if not self.board then return end
  if Pointer.IsDown() then self.isIntroduced = true end
  self:Watch()
end

-- The first hint repeats the task. Only the second shows the pointing finger, which may give the answer away.
function Level:Remind()
  if self.isIntroduced and self.reminded < 4 then self:Say(self.task.say) end
  self.isIntroduced = true
  if self.reminded > 1 then self:Point() end
end

function Level:Hint() return self.isOpen and self:Next() or nil end
function Level:Wanted() return self.isOpen end

function Level:Point()
  local hint = self:Hint()
  StopTweens(self.finger)
  self.finger:SetActive(true)
  self.finger:SetPosition(self.board:Child(hint[1]):Position())
  self.finger:Get("Armature"):Play(hint[2] and "drag" or "tap", 3)
  if not hint[2] then return end
  local to = self.board:Child(hint[2]):Position()
  MoveTo(self.finger, Vec2(to.x, to.y), { time = 1.3, delay = 0.4, ease = "InOutQuad" })
end

---- Things on the board ----

function Level:Put(template, name, x, y)
  local made = Create(template, self.board)
  made:SetName(name)
  made:SetAnchoredPosition(Vec2(x, y))
  return made
end

function Level.Show(object, picture)
  object:Child("picture"):Get("Image").picture = picture
  object:Child("picture"):SetActive(true)
end

-- A card. `face` is { picture = … } or { text = … }; `size` is the card's width.
function Level:Card(name, face, x, y, size)
  local card = self:Put("MathPrefabs/Lesson/Card", name, x, y)
  if face.picture then Level.Show(card, face.picture) else card:Child("signs"):Get("Text").text = face.text end
  LessonGame.PopIn(card, size / 216)
  return card
end

-- Puts the task's cards in rows around the height `y`, as large as they fit.
function Level:Cards(y, largest, columns)
  local faces, cards = self.task.cards, {}
  columns = math.min(columns or #faces, #faces)
  local step, lastRow = math.min(largest, 1000 / columns), (#faces - 1) // columns
  for i, face in ipairs(faces) do
    local row, column = (i - 1) // columns, (i - 1) % columns
    local inRow = math.min(columns, #faces - row * columns)
    cards[i] = self:Card("card" .. i, face, (column - (inRow - 1) / 2) * step, y - (row - lastRow / 2) * step,
      step * 0.88)
  end
  return cards
end

function Level:Formula(y)
  self.formula = self:Put("MathPrefabs/Lesson/Formula", "formula", 0, y):Get("Text")
  self.formula.text = self.task.formula
end

function Level:OnTap(object, action)
  object:Get("Button").click:Add(function() if self.isOpen then action() end end)
end

function Level.Mark(card, sign)
  card:Get("Image").picture = "MathSprites/Level/card_now"
  card:Child("badge/number"):Get("Text").text = sign or ""
  card:Child("badge"):SetActive(sign ~= nil)
end
