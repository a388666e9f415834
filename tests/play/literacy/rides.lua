-- Every fairground toy on the literacy map, such as the ferris wheel, moves when it is tapped, and stops again.
local start = dofile "tests/play/parts/start.lua"
start.first()
start.openLiteracy()

local ground = exists "SceneBg0(Clone)" and "SceneBg0(Clone)" or "SceneBg0_pad(Clone)"
local kinds = {}
for page = 0, 11 do
  local path = "Prefabs/Main1/SceneBg" .. page
  create(path, "page", ground)
  wait(0.1)
  local file = assert(io.open("assets/" .. path .. ".json"))
  for kind in file:read "a":gmatch '"kind": "([%a_]+)"' do
    kinds[kind] = true
    for _ = 1, (kind == "sweet_cone" or kind == "circustroup_clown") and 3 or 1 do
      ask("page", "AnimatorClickEvent", kind)
      wait(0.3)
      assert(ask("page", "isAnimatorIng"), kind .. " does not play on page " .. page)
      wait(3.5)
      assert(not ask("page", "isAnimatorIng"), kind .. " does not end")
    end
  end
  file:close()
  script 'Destroy(FindObject("page"))'
end

-- A scene that opens over the map stops the moving toy; afterwards, the toy can be tapped again.
local function rides() return ask(ground, "isAnimatorIng") end
ask(ground, "AnimatorClickEvent", "ferri_swheel")
wait(0.3)
assert(rides())
script(('local page = FindObject("%s") page:SetActive(false) page:SetActive(true)'):format(ground))
assert(not rides())
ask(ground, "AnimatorClickEvent", "ferri_swheel")
assert(rides())

local count = 0
for _ in pairs(kinds) do count = count + 1 end
assert(count == 14, "beside the Ferris wheel, which medals.lua rides: " .. count)
