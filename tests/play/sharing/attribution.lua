-- In each version of the application, its own back end is told after a while that the child still uses it, and informs
-- the advertiser.
local start = dofile "tests/play/parts/start.lua"
local english = dofile "tests/play/parts/english.lua"
local know = dofile "tests/play/parts/knowledge.lua"

options("--date", os.date "%Y-%m-%d %H:%M") -- makes dates follow the simulated clock

for _, edition in ipairs {
  { "Oppo", "chinese", "kUserSetting_is_oppo_success", start.first },
  { "Oppo-english", "english", "EN_kUserSetting_is_oppo_success", english.firstOfEdition },
  { "Oppo-knowledge", "knowledge", "kUserSetting_is_oppo_success", know.firstOfEdition },
} do
  local device, backEnd, flag, first = table.unpack(edition)
  options("--host", "devices/channels/" .. device .. ".json")
  serverSettings(backEnd, { oppo_register_sec = 3, oppo_success_sec = 8 })
  first()
  wait(5)
  assert(not pref(flag), device .. " reports too early")
  wait(6)
  assert(pref(flag) == 1, device .. " has not reported")
  forget()
end
