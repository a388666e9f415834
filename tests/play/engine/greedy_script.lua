-- A level's script or a web page that never stops or wants too much memory is ended, and the next frame is drawn.
open "FoundationScene"
local function comes(greed)
  wait(0.1)
  shot(data .. "/drawn.png")  -- a screenshot makes the application draw this frame
  assert(exists "greedy", greed)
  script [[Destroy(FindObject("greedy"))]]
  wait(0.1)
end
local function style(selector) return "<style>" .. selector .. "</style><p>a</p>" end
for name, page in pairs {
  tags = ("<div>"):rep(200000),
  brackets = style(("p:not("):rep(20000) .. "b" .. (")"):rep(20000) .. "{color: red}"),
  descendants = style(("p "):rep(20000) .. "{color: red}"),
  blocks = style(("@media all {"):rep(20000) .. ("}"):rep(20000)),
} do
  create("ui/WebView", "greedy", "sky")
  ask("greedy/Viewport/page", "ShowHtml", page)
  comes(name)
  local most = tonumber(io.open(("/proc/%d/status"):format(process())):read("a"):match "VmHWM:%s+(%d+)")
  -- The address sanitizer needs more memory.
  assert(most < 500000 or os.getenv "ASAN_OPTIONS", ("%s take %d MB"):format(name, most // 1000))
end

for _, greed in ipairs {
  [[Add("Particles"):Burst(2000000000)]],
  [[Add("Text").text = ("字a "):rep(2e5)]],
} do
  script([[NewObject("greedy", FindObject("Canvas")):]] .. greed)
  comes(greed)
end
