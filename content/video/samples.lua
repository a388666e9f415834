-- Short sample films for each video player in lessons, which the developers' menu plays. They are in the folder
-- Samples/ of the built-in files.
local function sample(path, world, shots)
  shots.world, shots.music = world, false
  film("Samples/" .. path .. ".mp4", shots)
  return shots
end

for name, shot in pairs {
  scene_1 = { english = "Hello!", { "waving-hand", does = "sway" } },
  lesson = { english = "This is a cat.", { "cat", does = "hop" } },
  scene_2 = { english = "Listen and say.", { "microphone", does = "pulse" } },
  scene_3 = { english = "Let's play!", { "balloon", does = "float" } },
  scene_4 = { english = "Goodbye!", { "waving-hand", does = "sway" } },
  talk_1 = { english = "I like apples.", { "red-apple", does = "hop" } },
} do
  sample("English/" .. name, "english", { shot })
end

sample("Math/lesson", "math", { { say = "有几只鸭子？", { "duck", count = 3, does = "count" } } })
sample("Literacy/end", "literacy", { { say = "你真棒！", { "trophy", does = "hop" } } })

for name, shot in pairs {
  open = { say = "一起学拼音！", { "castle", does = "hop" } },
  lesson_2 = { say = "跟我读一读。", { "microphone", does = "pulse" } },
  scene_1 = { say = "我们去玩游戏吧！", { "balloon", does = "float" } },
  close = { say = "今天学完了。", { "trophy", does = "hop" } },
  trailer = { say = "下次再见！", { "waving-hand", does = "sway" } },
} do
  sample("Pinyin/" .. name, "pinyin", { shot })
end

-- A film with a chapter for each of a, o and e. `o` is how the letter o is spoken, since some teachers say "wo".
local function letters(o)
  local shots = {}
  for i, letter in ipairs { { "a", "a1" }, { "o", o }, { "e", "e1" } } do
    shots[i] = { say = letter[1], pinyin = letter[2], caption = false, seconds = 3, { text = letter[1], does = "hop" } }
  end
  return shots
end
sample("Pinyin/lesson_1_wo", "pinyin", letters "wo1")
local lesson = sample("Pinyin/lesson_1", "pinyin", letters "o1")
local framesPerSecond, chapters = 20, {}
for i, shot in ipairs(lesson) do
  local image = shot.say .. ".png"
  copy("Samples/Pinyin/slice/" .. image, thumbnail(lesson, i))
  chapters[i] = { frame = (i - 1) * shot.seconds * framesPerSecond, image = image }
end
make("text", "Samples/Pinyin/video.txt", encode { lessonframeCount = 9 * framesPerSecond, lessonslice = chapters })
