-- The message, loading, progress and question boxes in the look of each sub-app; also a sound, the back ends, a web
-- page and a carousel.
open("FoundationScene")
wait(0.1)
assert(text("info"):find("用户id: 00001", 1, true), text("info"))
for _, look in ipairs { "Chinese", "Spell", "English", "Math", "Knowledge" } do
  tap("look" .. look)
  tap("btnSay")
  tap("btnCancel")
  assert(text("note") == "好")
  tap("btnAsk")
  tap("btnCancel2")
  assert(text("note") == "取消")
  tap("btnLoad")
  assert(exists("PanelLoading"))
  wait(1.2)
  assert(not exists("PanelLoading"))
  tap("btnAlert")
  tap(look == "Spell" and "btnCancel" or "btnConfirm")
  tap("btnGate")
  tap((look == "English" and "English" or "Panel") .. "ParentalgateUI/body/btnClose")
  assert(text("note") == "不是家长")
  tap("btnDownload")
  tap("ButtonDownloadCancel")
  assert(not exists("PanelProgress"))
end
tap("btnPlay")
tap("btnGameBack")
tap("btnReset")
assert(text("note") == "重来")

tap("btnSound")
wait(3)
assert(text("note") == "听完了")

drag { { 700, 500 }, { 600, 500 }, { 400, 500 } }
wait(1)
assert(text("note") == "第 3 张", text("note"))

tap("btnPage")
wait(1)
tap("btnClose")

tap("btnCallBackEnds")
wait(3)
assert(#text("backEnds") == 6 * #"识字 好" + 5 * 2, text("backEnds"))
