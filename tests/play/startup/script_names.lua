-- Level scripts can use the application's data and functions under the names that published lessons contain.
local start = dofile "tests/play/parts/start.lua"

assert(script "return UserDefaultKey.MainNewSayHi" == 0)
start.first()
wait(1)
assert(script "return UserDefaultKey.MainNewSayHi" == 1, "the home has greeted")

assert(script "return FileUtil.CheckDiskFullException('Disk full')" == "存储空间不足，请先释放存储空间！")

-- A script can start a download in two ways. Both only write into the folder of the script's own level.
for _, call in ipairs { "DownlaodFile.", "DownlaodFile._Instance():" } do
  local why = script([[return select(2, pcall(function()
    ]] .. call .. [[StartDownload(AppConst.ApiHost .. "a.zip", PathHelper.GetConfigPath() .. "a.zip", true)
  end))]])
  assert(tostring(why):find "a.zip", why)
end
