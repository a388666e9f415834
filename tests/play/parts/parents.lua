-- A grown-up answers the question that keeps children out.
local parents = {}

function parents.answer()
  waitFor("PanelParentalgateUI", 3)
  wait(0.4)
  local question = exists "txtQuestion" and text "txtQuestion" or text "txtFactor1" .. " X " .. text "txtFactor2"
  local a, b = question:match "(%d) X (%d)"
  local product = tostring(math.tointeger(a) * math.tointeger(b))
  for digit in product:gmatch "%d" do tap("btn" .. digit) end
  wait(0.5)
end

return parents
