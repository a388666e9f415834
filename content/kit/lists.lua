-- The lists that the local server returns. Several scripts may add rows to the same list, or settings to the same back
-- end.
local lists, allSettings = {}, {}

-- Adds rows to a list, named by back end and path: "chinese/scene-new/list".
function list(path, added)
  lists[path] = lists[path] or array {}
  table.move(added, 1, #added, #lists[path] + 1, lists[path])
end

-- Adds to the settings of a back end: settings("centre", { guide_video_pad = address(file) }).
function settings(backEnd, added)
  local path = backEnd .. "/settings"
  allSettings[path] = allSettings[path] or {}
  for name, value in pairs(added) do
    if allSettings[path][name] ~= nil then error(("%s: two features set %s"):format(path, name), 2) end
    allSettings[path][name] = value
  end
end

-- The placeholder for a file in a list; the local server replaces it by the file's address.
function address(file)
  return "~/" .. (file.file:match("^catalogue/(.*)") or copy(file.file:match("%.%w+$"),
      file).file:sub(#"catalogue/" + 1))
end

-- The build refuses a list with a missing file, since clients would request that file again and again.
function publishLists()
  for _, all in ipairs { lists, allSettings } do
    for path, content in pairs(all) do
      local json = encode(content)
      for file in json:gmatch('"~/([^"#?]*)') do
        if not exists("catalogue/" .. file) then error(("%s names the file ~/%s, which no script makes"):format(path,
            file), 0) end
      end
      publish(path .. ".json", json)
    end
  end
end
