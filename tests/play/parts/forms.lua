-- A parent fills in the phone and identity forms, and frees storage.
local told = dofile("tests/play/parts/boxes.lua").told
local forms = { name = "王小明", card = "11010519491231002X" }

function forms.fill(field, value)
  tap(field)
  enterText(("\b"):rep(24) .. value)
end

function forms.code()  -- of the last text message
  local found
  for _, line in ipairs(log()) do found = line:match "验证码：(%d%d%d%d)" or found end
  return found
end

-- Types the number into the phone form that is open, has a code sent, and types that.
function forms.takeCode(mobile)
  waitFor("inputMobile", 5)
  wait(0.7)
  forms.fill("inputMobile", mobile)
  tap(exists "btnCode" and "btnCode" or "btnVerify")
  wait(2)
  forms.fill("inputCaptcha", forms.code())
end

-- The whole binding, once its dialog has been asked for.
function forms.bind(mobile)
  forms.takeCode(mobile)
  tap "btnBind"
  told "绑定成功"
end

-- From the login scene's phone dialog to the home.
function forms.logIn(mobile)
  tap "btnTick"
  forms.takeCode(mobile)
  tap "btnLogin"
end

-- Fills in and confirms the identity form that is open.
function forms.identify(card)
  waitFor("nameInput", 5)
  wait(0.4)
  forms.fill("nameInput", forms.name)
  forms.fill("numInput", card or forms.card)
  tap "confirmBtn"
end

-- Taps a button of a storage screen ("btnClearAll", "row2/delBtn") and agrees.
function forms.delete(button, outcome)
  tap(button)
  wait(0.5)
  tap "PanelMessageBg/btnConfirm"
  told(outcome or "删除成功")
end

return forms
