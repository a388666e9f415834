-- Message boxes, which look alike in all sub-apps.
local boxes = {}

-- Waits for the message that has these words, or any, closes it, and gives what it said.
function boxes.told(words)
  waitFor("PanelMessageBg", 30)
  wait(0.5)
  local said = text "PanelMessageBg/txtMessage"
  assert(not words or said:find(words, 1, true) or said:find(words), said)
  tap "PanelMessageBg/btnCancel"
  wait(0.5)
  return said
end

return boxes
