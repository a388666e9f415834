-- Whatever a level's script asks for, the next frame comes.
open "FoundationScene"
for _, greed in ipairs {
  [[Add("Particles"):Burst(2000000000)]],
  [[Add("CircleImageWidget").Segements = 2000000000]],
  [[Add("Text").text = ("字a "):rep(5e6)]],
  [[Add("WebPage"):ShowHtml(("<div>"):rep(200000))]],
} do
  script([[NewObject("greedy", FindObject("Canvas")):]] .. greed)
  wait(0.1)
  shot(data .. "/drawn.png")  -- so that it is drawn
  assert(exists "greedy", greed)
  script [[Destroy(FindObject("greedy"))]]
  wait(0.1)
end
