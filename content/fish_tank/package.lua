-- The package of the fish tank, which is downloaded apart from any lesson.
listPackage("chinese/module/package", { package_id = 1, item_id = 1 }, "fishtank", levelEntries {
  scenes = { FishBowlScene = { use = "FishTank/Tank" } }, background = "#2B8FCB", scripts = { "fish_tank/Tank" } })
