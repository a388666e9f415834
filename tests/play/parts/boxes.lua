-- Reads and closes the message boxes, which look the same in all sub-apps.
local boxes = {}

-- Waits for a message that contains `words` (or for any message), closes it, and returns its text.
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
