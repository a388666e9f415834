-- Pinyin's back end asks for a real name at the very first login, when there is no account yet to which it could
-- belong.
local pinyin, forms = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told

serverSettings("pinyin", { ask_identity = 1 })
dofile("tests/play/parts/start.lua").first()
wait(2)
pinyin.tapIsland()
tap "btnProtocol"
forms.identify "110105194912310021"
told "姓名与身份证号码不一致"
network(false)
forms.identify()
told "网络"
network(true)
picture "pinyin_first_identity"
tap "confirmBtn"
told "实名验证成功"
pinyin.enter()
assert(pref "UserDefault_RealVerify_Spell" == 1)
for _, line in ipairs(log()) do assert(not line:find(forms.card) and not line:find(forms.name), line) end
restart()
pinyin.again()
