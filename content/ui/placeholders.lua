-- Placeholders for pictures that are still being downloaded.
picture("Common/placeholder", 320, 240,
  box(0, 0, 320, 240, 30, "#EAF3EE") .. group(thing("framed-picture", 160, 120, 96), { opacity = .5 }))
picture("Common/levelplaceholder", 320, 240,
  box(0, 0, 320, 240, 30, "#E4F3FB") .. group(thing("panda", 160, 120, 96), { opacity = .5 }))
picture("Main/main_scene_lessonph", 320, 240,
  box(0, 0, 320, 240, 30, "#E4F3FB") .. group(thing("musical-note", 160, 120, 90), { opacity = .4 }))

things { "64/panda", "128/panda" }
