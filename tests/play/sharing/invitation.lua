-- The web page for inviting friends, with the picture that it shares, also if the server's picture is missing; then the
-- other rows of the developers' menu about promotion.
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"
start.first()

makers.choose("Promotion", "Invitation")
waitFor("upright", 5)
wait(1)
picture "invitation"
local middle = points("upright")[1]
local function share() tapAt(middle[1], middle[2] * 2 * 0.72) end -- taps the middle button of the web page
share()
local poster = sharing.kept()
assert(sharing.decode(poster):find("/h5/share.htm?invite_id=" .. pref "kUserDefaultsKey_UserId", 1, true))
if os.getenv "SHOTS" then os.execute(("cp %q %q/gift.png"):format(poster, os.getenv "SHOTS")) end

local invitation = pref "kUserDefaultsKey_InviteShareImage"
for _, background in ipairs { "", "https://www.sprout.test/h5/share.htm", pref "kUserDefault_ShareAppImage" } do
  -- No picture, a web page instead of one, and one that is too small.
  setPref("kUserDefaultsKey_InviteShareImage", background)
  share()
  assert(told() == "分享失败")
end
network(false)
share()
assert(told():find "网络")
network(true)
tap "WebUI/btnClose"
waitScene "MakersScene"

makers.choose("Promotion", "First activity")
waitFor("upright", 5)
wait(1)
assert(ask("page", "Title") == "亲子共读周")

setPref("EN_UserDefaultsKey_InviteShareImage", invitation)
makers.choose("Posters", "English invitation")
waitFor("sheet/poster", 5)

makers.choose("Promotion", "Recommended rows")
waitFor("AppTableViewCell(Clone)", 5)
wait(1)
picture "recommended"
tap "AppTableViewCell(Clone)"
waitFor("DevicePage", 2)

makers.choose("Promotion", "More apps")
wait(1)
picture "more_apps"
assert(not exists "ObjAppChinese" and not exists "ObjAppKnowledge")
tap "ObjAppMath"
waitScene("MathMainScene", 20)
