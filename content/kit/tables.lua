-- Functions for CSV files and texts.

-- Reads a CSV file as a list of rows, whose members are named by the file's first line.
local tables = {}
function rows(path)
  if tables[path] then return tables[path] end
  local names, found = nil, {}
  for line in read(path):gmatch("[^\r\n]+") do
    local cells, at = {}, 1
    while at <= #line + 1 do
      local cell, next
      if line:sub(at, at) == '"' then
        cell, next = line:match('^"(.-)"()%f[,\0]', at)
        cell = cell:gsub('""', '"')
      else
        cell, next = line:match("^([^,]*)()", at)
      end
      cells[#cells + 1], at = cell, next + 1
    end
    if not names then
      names = cells
    else
      local row = {}
      for i, name in ipairs(names) do row[name] = cells[i] or "" end
      found[#found + 1] = row
    end
  end
  if not found[1] then complain(path .. ": there are no rows after the first line, which names the columns") end
  tables[path] = found
  return found
end

-- Splits a text into a list of its characters.
function charactersOf(words)
  local found = {}
  for character in words:gmatch(utf8.charpattern) do found[#found + 1] = character end
  return found
end
