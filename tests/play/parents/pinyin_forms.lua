-- Forms of the pinyin sub-app that cannot be opened from its parents' page.
local pinyin, forms = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

-- The back end asks for an identity check before the pinyin sub-app opens.
dofile("tests/play/parts/start.lua").first()
wait(2)
serverSettings("pinyin", { ask_identity = 1 })
pinyin.tapIsland()
tap "btnProtocol"
forms.identify()
told "实名验证成功"
pinyin.enter()
pinyin.complete(1)

makers.choose("Identity", "Pinyin login")
forms.identify "1"
told "Hello"
assert(exists "nameInput", "the login closes it")
makers.choose("Identity", "Pinyin one click")
forms.identify "1"
told "姓名与身份证号码不一致"
forms.identify()
told "实名验证成功"
told "Hello"
assert(not exists "nameInput")

makers.choose("Forms", "Pinyin binding")
forms.takeCode "13800007777"
picture "pinyin_binding"
tap "btnBind"
told "手机号码绑定成功"
assert(script "return ProgressService.getInstance():CompleteGame(1)")

makers.choose("Forms", "Pinyin service")
wait(1)
picture "pinyin_web"
assert(ask("page", "Title"):find "客服")
