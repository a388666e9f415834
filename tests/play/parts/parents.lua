-- Answers the question that only grown-ups can answer.
local parents = {}

function parents.areAsked() return exists "PanelParentalgateUI" or exists "EnglishParentalgateUI" end

function parents.answer()
  for _ = 1, 30 do
    if parents.areAsked() then break end
    wait(0.1)
  end
  if not exists "EnglishParentalgateUI" then waitFor("PanelParentalgateUI", 0.1) end
  wait(0.4)
  local question = exists "txtQuestion" and text "txtQuestion" or text "txtFactor1" .. " X " .. text "txtFactor2"
  local a, b = question:match "(%d) X (%d)"
  local product = tostring(math.tointeger(a) * math.tointeger(b))
  for digit in product:gmatch "%d" do tap("btn" .. digit) end
  wait(0.5)
end

return parents
