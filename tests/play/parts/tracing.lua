-- Traces the letter in the current scene, in any sub-app.
local tracing = {}

-- Waits until the picture that the child drags along the letter is at the start of a stroke.
function tracing.waitForMarker(stroke)
  local start = points("path" .. stroke)[1]
  for _ = 1, 150 do
    local marker = points("Player")[1]
    if math.abs(marker[1] - start[1]) + math.abs(marker[2] - start[2]) < 3 and ask("Player", "IsReady") then return end
    wait(0.15)
  end
  error("the marker does not come to stroke " .. stroke)
end

-- Traces all strokes once and returns their number. `wobble` is how far the finger strays, in pixels.
function tracing.pass(seconds, wobble, afterStroke)
  local stroke = 0
  while exists("path" .. stroke + 1) do
    stroke = stroke + 1
    tracing.waitForMarker(stroke)
    local way = points("path" .. stroke)
    for i, point in ipairs(way) do
      way[i] = { point[1] + (wobble or 0) * math.sin(i * 2.1), point[2] + (wobble or 0) * math.cos(i * 1.3) }
    end
    drag(way, seconds or 0.5)
    if afterStroke then afterStroke(stroke) end
  end
  return stroke
end

return tracing
