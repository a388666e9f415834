-- Functions that make picture files. Each returns the file, for use in archives and lists.

-- Makes a picture file from SVG. `options` may have:
--   `slice` = { left, top, right, bottom }: the borders that keep their size when the picture is stretched.
--   `scale`: the picture's pixels for each unit of the drawing.
--   `left`, `top`: where the drawing's upper left corner lies.
local function draw(path, width, height, body, options)
  options = options or {}
  local scale, notes = options.scale or 1, {}
  if options.slice then notes[#notes + 1] = "slice=" .. table.concat(options.slice, ",") end
  if scale ~= 1 then notes[#notes + 1] = ("scale=%g"):format(scale) end
  local svg = ('<svg xmlns="http://www.w3.org/2000/svg" width="%s" height="%s" viewBox="%s %s %s %s">%s</svg>'):format(
    width, height, options.left or 0, options.top or 0, width, height, body)
  return make("picture", path, svg, table.concat(notes, " "), scale)
end

-- Makes the picture "Sprites/" .. path, drawn from its upper left corner.
function picture(path, width, height, body, options)
  return draw("Sprites/" .. path .. ".png", width, height, body, options)
end

-- Makes a picture below "Sprites/" whose origin is its middle.
function centred(path, width, height, body, options)
  options = options or {}
  options.left, options.top = -width / 2, -height / 2
  return picture(path, width, height, body, options)
end

-- Makes a picture for a package or a list instead of the built-in folder.
function pictureFile(width, height, body, options) return draw(".png", width, height, body, options) end

-- Makes the picture "Sprites/Things/SIZE/NAME" for each "SIZE/NAME". This is only needed if code puts the path
-- together: a picture whose whole path is in a scene or level script is made automatically.
function things(names)
  for _, path in ipairs(names) do
    local size, name = path:match("(%d+)/(.+)")
    if not exists("Sprites/Things/" .. path .. ".png") then
      picture("Things/" .. path, size, size, thing(name, size / 2, size / 2, size))
    end
  end
end

function thingsNamedIn(source)
  for name in source:gmatch("Sprites/Things/(%d+/@?[%w_-]+)") do things { name } end
end
