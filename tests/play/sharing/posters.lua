-- A phone's camera can read the code on every poster, in a large and in a small window.
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local makers = dofile "tests/play/parts/makers.lua"
start.first()

local english = "https://www.sprout.test/h5/share"
setPref("EN_UserDefault_ShareAppUrl", nil)
setPref("Math_UserDefault_ShareAppUrl", english .. ".htm?")
for _, size in ipairs { { 1559, 720 }, { 1024, 768 } } do
  resize(table.unpack(size))
  for _, case in ipairs { { "English level", english }, { "Word game", english }, { "Book", english },
    { "Math", english .. ".htm?channel_id=" }, { "Literacy", pref "kUserDefault_ShareAppUrl" } } do
    makers.choose("Posters", case[1])
    waitFor("sheet/poster", 5)
    wait(0.4)
    picture(("poster-%s-%d"):format(case[1]:gsub(" ", "_"), size[1]))
    tap "wxpy"
    local code = sharing.decode(sharing.kept())
    assert(code:gsub("=%d+$", "=") == case[2], case[1] .. " leads to " .. code)
    assert(exists "sheet", "sharing closed the sheet")
    tap "choose"
    assert(not exists "sheet")
  end
end

-- If a poster cannot be made, the previous one is not sent in its place.
makers.choose("Posters", "No background")
waitFor("txtMessage", 5)
assert(text "txtMessage" == "分享失败" and not exists "sheet")
