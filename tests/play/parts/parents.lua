-- A grown-up answers the question that keeps children out.
local parents = {}

function parents.answer()
  waitFor("PanelParentalgateUI", 3)
  wait(0.4)
  local product = tostring(math.tointeger(text "txtFactor1") * math.tointeger(text "txtFactor2"))
  for digit in product:gmatch "%d" do tap("btn" .. digit) end
  wait(0.5)
end

return parents
