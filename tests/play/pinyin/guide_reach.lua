-- While a tutorial is shown in the pinyin sub-app, only the button at which it points can be tapped. So that button
-- must be on the screen.
local pinyin = dofile "tests/play/parts/pinyin.lua"

local function canTouch(name)
  for _, target in ipairs(touchable()) do
    if target[3]:match "[^/]*$" == name then return true end
  end
  return false
end
local function openHome(guideStatus)
  setPref("UserDefault_GuideStatus_Spell", guideStatus)
  open "MainLoadingScene"
  wait(0.2)
  waitScene("SpellMainScene", 20)
end

-- The child scrolls the map just before the first hint appears.
pinyin.first()
openHome(0)
wait(0.1)
assert(not exists "btnGuide")
tap "btnCategory3"
wait(2.5)
assert(canTouch "btnGuide", "the guide does not show lesson 1")

-- The map is still scrolling behind the hint, because of a drag that began before it.
ask("CanvasMainBg", "onClickCategory2")
wait(1.5)
assert(canTouch "btnBack", "the guide stays without its lesson")

-- The button of the spelling list is not there yet.
openHome(8)
waitFor("panelGuideSpell(Clone)", 2)
wait(1.5)
assert(canTouch "btnBack", "the guide stays without its button")
