-- The package of the fish tank, the first of the single modules.
local scene = { objects = { { name = "Main Camera", tag = "MainCamera", Camera = { background = "#2B8FCB" } }, { use = "FishTank/Tank" } } }
zip("catalogue/packages/fishtank.zip", {
  ["resource_android/levelresources"] = { zip = { ["Assets/Resources/about.txt"] = "fish tank" } },
  ["resource_android/FishBowlScene"] = { zip = { ["Scenes/FishBowlScene.json"] = encode(scene) } },
  ["dll/ZefProject.dll"] = read "content/fish_tank/tank.lua",
})
publish("chinese/module/package.json", encode { { package_id = 1, item_id = 1, ver = "1.0", file = "~/packages/fishtank.zip" } })
