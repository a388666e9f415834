-- The fish tank. Fish swim about, and come when a tap drops food. Every ten coins bring one more of them.

-- `Speed` is that of a swimming fish, `Hunger` that of a fish on its way to food, both in pixels per second.
local CoinsForFish, MostFish, Speed, Hunger = 10, 12, 130, 340

Tank = class("FishTank.Tank")

function Tank:Start()
  self.view = self.object:Size()
  self.foods, self.fishes = self.object:Child("foods"), {}
  self.finger = self.object:Child("finger")
  self.sound = self.object:Child("audioDub"):Get("AudioSource")
  local coins = Preferences.GetInt("kUserDefaultsKey_Gold")
  self.object:FindBelow("textCoins"):Get("Text").text = tostring(coins)
  for i = 1, math.min(1 + coins // CoinsForFish, MostFish) do self:AddFish(i) end
  StartTask(self, function()
    while true do
      self:Bubble()
      Wait(2 + 3 * math.random())
    end
  end)
end

function Tank:Place()  -- a random place in the water, above the ground and below the coin counter
  local low, high = -0.35 * (self.view[2] - 300), self.view[2] / 2 - 180
  return Vec2((math.random() - 0.5) * (self.view[1] - 220), low + math.random() * (high - low))
end

function Tank:AddFish(number)
  local kinds = self.object:Child("kinds")
  local fish = Clone(kinds:Child((number - 1) % kinds:ChildCount()), self.object:Child("fishes"))
  local armature = fish:Get("Armature")
  local size = 90 + 12 * (number % 4)
  fish:SetLocalScale(Vec3(size, size, 1))
  local at = self:Place()
  fish:SetLocalPosition(Vec3(at[1], at[2], 0))
  local one = { object = fish, armature = armature }
  self.fishes[#self.fishes + 1] = one
  StartTask(self, function()
    while true do
      if one.food then self:Eat(one) else self:Swim(one, self:Place(), Speed) end
      Wait(0.2 + math.random() * (one.food and 0 or 1.5))
    end
  end)
end

-- Swims to a place, but stops as soon as there is food.
function Tank:Swim(one, to, speed)
  local from = one.object:LocalPosition()
  local x, y = to[1] - from[1], to[2] - from[2]
  local seconds = math.sqrt(x * x + y * y) / speed
  one.object:SetMirrored(x > 0)
  MoveLocalTo(one.object, to, { time = seconds, ease = "InOutSine" })
  local hungry = one.food
  while seconds > 0 and one.food == hungry do
    Wait(0.1)
    seconds = seconds - 0.1
  end
end

function Tank:Eat(one)
  local food = one.food
  local at = food.object:LocalPosition()
  local side = one.object:LocalPosition()[1] > at[1] and 34 or -34
  self:Swim(one, Vec2(at[1] + side, at[2] - 20), Hunger)
  if not food.eaten then
    food.eaten = true
    one.armature:Play("eat", 1)
    self:Say("pop")
    Destroy(food.object)
    local heart = Create("FishTank/Heart", self.foods)
    local place = one.object:LocalPosition()
    heart:SetLocalPosition(Vec3(place[1], place[2] + 50, 0))
    MoveLocalTo(heart, Vec2(place[1], place[2] + 130), { time = 1 })
    FadeTo(heart, 0, { time = 1, delay = 0.3 })
    Destroy(heart, 1.4)
    Wait(0.8)
    one.armature:Play("swim")
  end
  one.food = nil
end

function Tank:Say(path)
  self.sound.clip = "Audios/Effects/" .. path
  self.sound:Play()
end

function Tank:Bubble()
  local bubble = Create("FishTank/Bubble", self.foods)
  local x, size = (math.random() - 0.5) * self.view[1], 0.5 + 0.7 * math.random()
  bubble:SetLocalScale(Vec3(size, size, 1))
  bubble:SetLocalPosition(Vec3(x, -self.view[2] / 2 + 90, 0))
  MoveLocalTo(bubble, Vec2(x + 30, self.view[2] / 2 + 30), { time = 6, ease = "Linear" })
  Destroy(bubble, 6)
end

function Tank:OnPointerClick()
  self.finger:SetActive(false)
  local at = self.object:ToLocal(Pointer.World())
  local food = { object = Create("FishTank/Food", self.foods) }
  food.object:SetLocalPosition(Vec3(at[1], self.view[2] / 2, 0))
  local ground = -self.view[2] / 2 + 110
  MoveLocalTo(food.object, Vec2(at[1], math.max(at[2], ground)), { time = 0.5, ease = "OutQuad" })
  self:Say("down")
  -- The nearest fish that is not after food yet swims to the new food.
  local nearest, best
  for _, one in ipairs(self.fishes) do
    local place = one.object:LocalPosition()
    local far = (place[1] - at[1]) ^ 2 + (place[2] - at[2]) ^ 2
    if not one.food and (not best or far < best) then nearest, best = one, far end
  end
  if nearest then nearest.food = food else Destroy(food.object, 4) end
end
