-- The things in the backdrops of literacy lessons; scripts/Lesson.lua chooses among them.
things { "150/deciduous-tree", "150/rainbow", "150/palm-tree", "150/hut", "150/evergreen-tree",
  "150/house-with-garden", "150/cactus", "64/tulip", "64/cherry-blossom", "64/spiral-shell", "64/maple-leaf",
  "64/snowman", "64/sunflower", "64/camel" }
