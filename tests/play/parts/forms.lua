-- Fills in the forms for phone numbers and identities, and deletes downloads, as a parent would.
local told = dofile("tests/play/parts/boxes.lua").told
local forms = { name = "王小明", card = "11010519491231002X" }

function forms.fill(field, value)
  tap(field)
  enterText(("\b"):rep(24) .. value)
end

function forms.code()  -- the code in the last text message
  local found
  for _, line in ipairs(log()) do found = line:match "验证码：(%d%d%d%d)" or found end
  return found
end

-- Types a phone number into the open form, requests a code, and types the code.
function forms.takeCode(mobile)
  waitFor("inputMobile", 5)
  wait(0.7)
  forms.fill("inputMobile", mobile)
  tap(exists "btnCode" and "btnCode" or "btnVerify")
  wait(2)
  forms.fill("inputCaptcha", forms.code())
end

-- Binds a phone number, once the form for it has been opened.
function forms.bind(mobile)
  forms.takeCode(mobile)
  tap "btnBind"
  told "绑定成功"
end

-- Logs in by phone number on the login screen, and waits for the app centre.
function forms.logIn(mobile)
  tap "btnTick"
  forms.takeCode(mobile)
  tap "btnLogin"
end

-- Fills in the open identity form and confirms it.
function forms.identify(card)
  waitFor("nameInput", 5)
  wait(0.4)
  forms.fill("nameInput", forms.name)
  forms.fill("numInput", card or forms.card)
  tap "confirmBtn"
end

-- Taps a button on a page of downloads ("btnClearAll", "row2/delBtn") and confirms.
function forms.delete(button, outcome)
  tap(button)
  wait(0.5)
  tap "PanelMessageBg/btnConfirm"
  told(outcome or "删除成功")
end

return forms
