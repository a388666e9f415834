-- Tablets whose date was lost, is years ahead or twenty minutes slow: the application corrects its clock as soon as the
-- server answers.
local start, know = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/knowledge.lua"
start.first()
for _, date in ipairs { "2000-01-01 00:05", "2045-01-01 00:05", os.date "%Y-%m-%d %H:%M" } do
  restart()
  options("--date", date)
  start.again()
end

forget()
options("--host", "devices/editions/knowledge.json", "--date", os.date("%Y-%m-%d %H:%M", os.time() - 20 * 60))
know.firstOfEdition()
