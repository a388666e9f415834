-- The base class of the games in all sub-apps' lessons. A derived class sets `effects` (plays sound effects), or
-- defines `Sound`. It may set `voice` (plays spoken texts), `panda` (the mascot) and `finger` (the pointing finger).
LessonGame = class("LessonGame", ILScriptBehaviour)

-- A shuffled copy of a list.
function LessonGame.Shuffled(list)
  local copy = { table.unpack(list) }
  for i = #copy, 2, -1 do
    local k = math.random(i)
    copy[i], copy[k] = copy[k], copy[i]
  end
  return copy
end

function LessonGame:Sound(name) self.effects:Play("Audios/Effects/" .. name) end

-- Plays a spoken text and waits until it has ended. Only functions that StartTask runs may call this.
function LessonGame:SayAndWait(path)
  local isOver = false
  self.voice:PlayThen(path, function() isOver = true end)
  repeat Wait(0.1) until isOver
end

-- Celebrates the end of a game and waits until that is over. Only functions that StartTask runs may call this.
function LessonGame:Celebrate()
  self.panda:Play("happy")
  self:Sound("fanfare")
  Wait(2)
end

-- Lets an object pop up. Objects with the same parent pop up one after the other.
function LessonGame.PopIn(thing, size)
  thing:SetLocalScale(Vec3(0, 0, 1))
  ScaleTo(thing, { size or 1, size or 1 }, { time = 0.3, delay = 0.05 * thing:SiblingIndex(), ease = "OutBack" })
end

-- A wrong object only wobbles, without any scolding, and may be tried again.
function LessonGame:Wobble(thing)
  PunchTurn(thing, 12, { time = 0.5 })
  self:Sound("wrong")
end

---- Stars that count the solved tasks ----

function LessonGame:ShowStars(count)
  local row = self.object:FindBelow("stars")
  self.stars = {}
  for i = 1, count do
    self.stars[i] = row:Child(i - 1) or Create("ui/Star", row)
    self.stars[i]:Get("Image").picture = "Sprites/Things/star_empty"
  end
end

function LessonGame.LightStar(place)
  place:Get("Image").picture = "Sprites/Things/star"
  PunchScale(place, 0.4, { time = 0.4 })
end

-- A star flies from a solved task to its place in the row of stars.
function LessonGame:FlyStar(from, place)
  local flying = Create("ui/Star", self.object)
  flying:SetPosition(from:Position())
  MoveTo(flying, Vec2(place:Position().x, place:Position().y), { time = 0.5, ease = "InOutQuad", done = function()
    Destroy(flying)
    LessonGame.LightStar(place)
  end })
end

---- Hints for a child that does nothing ----

LessonGame.Patience = 10  -- seconds without a touch until the first hint
LessonGame.idle, LessonGame.reminded = 0, 0

-- Gives hints to a child that does nothing. A derived class must call this from Update, and define `Wanted`, which
-- returns the next object to touch. `Remind` is called after `Patience` seconds without a touch, and again after the
-- same time.
function LessonGame:Watch()
  local isTouched = Pointer.IsDown()
  local wanted = not isTouched and self:Wanted()
  if isTouched then self.idle = 0 end
  if not wanted then
    self.reminded = 0
    return self.finger:SetActive(false)
  end
  self.idle = self.idle + Time.Delta()
  if self.idle < LessonGame.Patience then return end
  self.idle, self.reminded = 0, self.reminded + 1
  self:Remind(wanted)
end

function LessonGame:Remind(wanted)
  self.finger:SetPosition(wanted:Position())
  self.finger:SetActive(true)
end

---- Dragging: each thing has its `object`, and a `home` to which it returns ----

function LessonGame.IsOver(object, point)
  local box = object:WorldBounds()
  return point.x > box.x and point.x < box.x + box.width and point.y > box.y and point.y < box.y + box.height
end

-- Moves the thing that the child drags, and returns it when it is let go. `taken` is called when a thing is picked up.
-- LateUpdate must call this, so that it runs after all tweens.
function LessonGame:Dragged(things, taken)
  local at = Pointer.World()
  if Pointer.WentDown() and Time.Scale() > 0 then
    for _, thing in ipairs(things) do
      if not thing.done and LessonGame.IsOver(thing.object, at) then self.held = thing end
    end
    if self.held then self.held.object:SetSiblingIndex(-1) end
    if self.held and taken then taken(self.held) end
  end
  local thing = self.held
  if not thing then return end
  thing.object:SetPosition(Vec3(at.x, at.y, 0))
  if Pointer.IsDown() then return end
  self.held = nil
  return thing
end

function LessonGame.GoHome(thing) MoveLocalTo(thing.object, thing.home, { time = 0.3, ease = "OutQuad" }) end

-- Ends a drag over the basket: the right thing vanishes in it, all others return home. Returns whether the thing was
-- right, and whether it was dropped into the basket.
function LessonGame:PutIntoBasket(thing, isRight)
  local at, basket = thing.object:Position(), self.basket:Position()
  local isInside = math.abs(at.x - basket.x) < 2 and math.abs(at.y - basket.y) < 1.6
  if not isInside or not isRight then
    LessonGame.GoHome(thing)
    return false, isInside
  end
  thing.done = true
  ScaleTo(thing.object, { 0, 0 }, { time = 0.3 })
  PunchScale(self.basket, 0.1, { time = 0.4 })
  return true, true
end

---- Finding pairs ----
-- Each card has its `tile`; two cards with the same `id` are a pair. The game's own methods are `ShowFace`, which draws
-- a card, `Name`, which says it, and `Found`, which rewards a pair.

function LessonGame:Flip(card, isOpen)
  card.open = isOpen
  ScaleTo(card.tile, { 0, 1 }, { time = 0.12, done = function()
    self:ShowFace(card)
    ScaleTo(card.tile, { 1, 1 }, { time = 0.12 })
  end })
end

-- Shows all cards for `time` seconds, then turns them face down, and the child may begin.
function LessonGame:HideCards(cards, time)
  Wait(time)
  for _, card in ipairs(cards) do self:Flip(card, false) end
  self.cards, self.ready = cards, true
end

function LessonGame:Turn(card)
  if not self.ready or card.open then return end
  self:Flip(card, true)
  self:Name(card)
  local first = self.first
  self.first, self.ready = not first and card or nil, not first
  if not first then return end
  StartTask(self, function()
    Wait(0.8)
    if first.id == card.id then
      self:Found(card, first)
    else
      Wait(0.5)
      self:Flip(first, false)
      self:Flip(card, false)
    end
    self.ready = true
  end)
end

-- The next card that a hint shows: the partner of the open card, or any card.
function LessonGame:NextCard()
  for _, card in ipairs(self.ready and self.cards or {}) do
    if not card.open and (not self.first or self.first.id == card.id) then return card end
  end
end
