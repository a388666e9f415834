-- Pinyin's own dialog for the agreements: its two links, and a refusal.
local start = dofile "tests/play/parts/start.lua"
local makers = dofile "tests/play/parts/makers.lua"

start.first()
makers.choose("Spare parts", "Pinyin consent")
wait(0.3)

local x, y = table.unpack(points("PrivacyPinYin(Clone)/body/txtMessage")[1])
for title, offset in pairs { ["用户协议"] = -120, ["隐私政策"] = 140 } do
  tapAt(x + offset, y + 26)
  waitFor("head/txtTitle", 2)
  wait(1)
  picture "consent_page"
  assert(text "head/txtTitle" == title)
  tap "head/btnClose"
  wait(0.3)
  assert(not exists "head/txtTitle" and exists "btnAgree")
end

tap "btnReject"
assert(not pcall(scene), "the application has ended")
kill()
assert(not pref "UserDefault_Private_Spell")
