-- Picture files. Each function gives the file that it makes, for archives and lists.

-- `options.slice` = { left, top, right, bottom }: the borders that keep their size when the picture is stretched.
-- `options.scale`: picture pixels for each design pixel. `options.left`, `options.top`: of the drawing's corner.
local function draw(path, width, height, body, options)
  options = options or {}
  local scale, notes = options.scale or 1, {}
  if options.slice then notes[#notes + 1] = "slice=" .. table.concat(options.slice, ",") end
  if scale ~= 1 then notes[#notes + 1] = ("scale=%g"):format(scale) end
  local svg = ('<svg xmlns="http://www.w3.org/2000/svg" width="%s" height="%s" viewBox="%s %s %s %s">%s</svg>'):format(
    width, height, options.left or 0, options.top or 0, width, height, body)
  return make("picture", path, svg, table.concat(notes, " "), scale)
end

-- A picture below "Sprites/".
function picture(path, width, height, body, options)
  return draw("Sprites/" .. path .. ".png", width, height, body, options)
end

-- The same around the origin, so that things can be drawn from their middle.
function centred(path, width, height, body, options)
  options = options or {}
  options.left, options.top = -width / 2, -height / 2
  return picture(path, width, height, body, options)
end

-- A picture that is not built in: for a package or a list.
function pictureFile(width, height, body, options) return draw(".png", width, height, body, options) end

-- Makes "Sprites/Things/SIZE/NAME" for each "SIZE/NAME". Needed only where no scene or level script spells it out.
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
