-- Level scripts can use the running application by the names that they know.
local start = dofile "tests/play/parts/start.lua"

assert(script "return UserDefaultKey.MainNewSayHi" == 0)
start.first()
wait(1)
assert(script "return UserDefaultKey.MainNewSayHi" == 1, "the home has greeted")

assert(script "return FileUtil.CheckDiskFullException('Disk full')" == "存储空间不足，请先释放存储空间！")

-- Both ways in which a script can start a download keep it inside its own folder.
for _, call in ipairs { "DownlaodFile.", "DownlaodFile._Instance():" } do
  local why = script([[return select(2, pcall(function()
    ]] .. call .. [[StartDownload(AppConst.ApiHost .. "a.zip", PathHelper.GetConfigPath() .. "a.zip", true)
  end))]])
  assert(tostring(why):find "a.zip", why)
end
