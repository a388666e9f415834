-- The developers' menu opens a screen, and its own button leads back from there.
open "MakersScene"
tap "pages/Basics"
tap "rows/Lists"
wait(1)
assert(exists "chosen", "the row's scene is open")
tap "btnMakers"
wait(1)
assert(exists "rows/Lists", "the menu is back")
