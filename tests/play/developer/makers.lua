-- The developers' menu opens a scene and adds a button to it, which leads back to the menu.
open "MakersScene"
tap "pages/Basics"
tap "rows/Motion"
wait(1)
assert(exists "btnWave", "the row's scene is open")
tap "btnMakers"
wait(1)
assert(exists "rows/Motion", "the menu is back")
