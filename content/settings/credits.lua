-- CREDITS.md as a web page of the local server. The server hands what others have made on to other devices, and some
-- licences ask that their texts go along.
local text = read "CREDITS.md"
local function replace(pattern, with) text = text:gsub(pattern, with) end
replace("&", "&amp;")
replace("<", "&lt;")
-- Licence texts stay as they are, so they are put aside while the rest is converted.
local licences = {}
replace("```text(.-)```", function(licence)
  table.insert(licences, licence)
  return "<pre>"
end)
replace("^# [^\n]*", "<h1>作者和许可证</h1>")
replace("\n## ([^\n]*)", "<h2>%1</h2>")
replace("\n|%-[^\n]*", "")
replace("\n| (.-) | (.-) | (.-) | (.-) |", "<p><b>%1</b> · %2 · %3 · %4</p>")
replace("%*%*(.-)%*%*", "<b>%1</b>")
replace("\n\n", "\n<p>")
replace("`", "")
replace("<pre>", function(begin) return begin .. table.remove(licences, 1) .. "</pre>" end)
publish("h5/credits.htm", [[<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>作者和许可证</title><link rel="stylesheet" href="page.css"></head>
<body><p><a href="xieyi.htm">返回用户协议</a></p>]] .. text .. "</body></html>\n")
