-- The parts of the parents' pages to which no button leads.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local makers = dofile "tests/play/parts/makers.lua"
local function show(row)
  makers.choose("Parents", row)
  wait(1)
  picture(row)
end

start.first()
show "Avatar list"
tap "cell2"
tap "cell5"
assert(exists "cell5/imgSelected" and not exists "cell2/imgSelected" and not exists "avatar1")
for _, row in ipairs { "Service", "English service" } do
  show(row)
  assert(ask("view/Viewport/page", "Title") == "客服")
  tap "body/btnClose"
  wait(0.2)
  assert(not exists "view")
end
show "Plain log-out"
tap "btnExit"
pages.answer("是否退出账号", true)
waitScene("LoginScene", 15)
assert(pref "kUserDefaultsKey_UserId" == 0 and pref "kUserDefaultsKey_IsSignOut" ~= 1)
