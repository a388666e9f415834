-- The forms of pinyin that its parents' page does not lead to.
local pinyin, forms = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/forms.lua"

-- The back end wants a real name before the child comes in.
dofile("tests/play/parts/start.lua").first()
wait(2)
serverSettings("pinyin", { ask_identity = 1 })
pinyin.tapIsland()
waitFor("btnProtocol", 10)
wait(0.4)
tap "btnProtocol"
forms.identify()
forms.told "实名验证成功"
pinyin.enter()
pinyin.complete(1)

forms.show("Identity", "Pinyin login")
forms.identify "1"
forms.told "Hello"
assert(exists "nameInput", "the login closes it")
forms.show("Identity", "Pinyin one click")
forms.identify "1"
forms.told "姓名与身份证号码不一致"
forms.identify()
forms.told "实名验证成功"
forms.told "Hello"
assert(not exists "nameInput")

forms.show("Forms", "Pinyin binding")
forms.takeCode "13800007777"
picture "pinyin_binding"
tap "btnBind"
forms.told "手机号码绑定成功"
assert(script "return ProgressService.getInstance():CompleteGame(1)")

forms.show("Forms", "Pinyin service")
wait(1)
picture "pinyin_web"
assert(ask("page", "Title"):find "客服")
