-- Several devices share one server, which runs as its own process. Devices know it by its address, and trust it by its
-- certificate's fingerprint.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local serve = dofile("tests/play/parts/servers.lua").start
local line, ends <close>, terminal = serve "/server/elsewhere"

options("--server", line)
start.first()
assert(pref "kUserDefaultsKey_UserId" > 0 and not io.open(data .. "/server/server.db"))

-- A guest on a second device logs in with the family's number. The parents are told how to find what the guest has
-- learned, on this server and before.
local function takeCode()
  waitFor("inputMobile", 5)
  wait(0.7)
  forms.fill("inputMobile", "13800001111")
  tap(exists "btnCode" and "btnCode" or "btnVerify")
  forms.fill("inputCaptcha", terminal:read "l":match "验证码：(%d%d%d%d)")
end
tap "head"
takeCode()
tap "btnBind"
told "绑定成功"
forget()
setPref("DeviceIdentifier", "second tablet")
start.first()
setPref("kUserDefaultsKey_Gold", 20)
restart()
waitFor("btnLoginType", 30)
wait(0.6)
tap "btnLoginType"
wait(1)
tap "btnMobile"
tap "btnTick"
takeCode()
tap "btnLogin"
waitFor("PanelConfirm/PanelMessageBg", 5)
wait(0.5)
picture "leaves_guest_shared"
assert(text("PanelConfirm/PanelMessageBg/txtMessage"):find "先退出登录.*没加 %-%-server 时学的")

forget()
options("--server", (line:gsub("#%x+", "#0123")))
allowErrors()
assert(not pcall(start.first), "a server with another certificate is not spoken to")

-- On the computer on which the family's server runs, an application whose settings lack the server's address shows a
-- message about that, even if a login is stored.
forget()
options("--server", "")
start.first()
restart()
local _, own <close> = serve "/server"
allowErrors()
wait(2)
picture "beside_the_server"
assert(text("PanelMessageBg/txtMessage"):find "^家里的服务器正在这台电脑上运行")
