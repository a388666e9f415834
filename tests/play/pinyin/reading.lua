-- Reading pinyin aloud: without a microphone, in silence, wrongly and correctly.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
local courses = dofile "tests/play/parts/courses.lua"
pinyin.first()
pinyin.complete(20)

local told = dofile("tests/play/parts/boxes.lua").told

pinyin.openCard("read", 1)
waitScene "ReadScene"
wait(1)
picture "read"
assert(text "nums" == "1/3")
drills.pressInReading "btn_pre"
drills.pressInReading "btn_confirm"
assert(text "nums" == "1/3" and not exists "interpretation_bg", "there is no recording yet")

microphone(false)
drills.record()
told "麦克风"
microphone()
drills.record()
told "没有听到声音"

microphone "Audios/Read/read_a"
drills.record()
local unit = ask("Read", "ShownContents")
assert(io.open(data .. "/PinYin/ReadRecord/" .. unit .. ".wav")):close()
drills.pressInReading "btn_listen"
assert(exists "listening")
picture "read_listen"
drills.pressInReading "btn_confirm"
wait(0.4)
picture "read_judge"
tap "read_wrong_bg"
wait(0.1)
assert(script 'return FindObject("One shot audio"):Get("AudioSource").clip.name' == "again", "two voices speak")
wait(1)
assert(pref("Read_Result" .. unit) == 0 and exists "Reading_bg_normal" and not exists "black_bg")
drills.leave()

local read = {}
for index in courses.pick("pinyin reading lists", 18) do
  pinyin.openCard("read", index)
  for _, name in ipairs(drills.readAloud()) do read[#read + 1] = name end
  assert(exists "Reading_bg_right")
  picture "read_right"
  drills.leave()
  pinyin.turnTo("read", index)
  assert(exists("readItem" .. index .. "/imgComplete"), "list " .. index .. " is not complete")
end
assert(not courses.all or #read == 63, #read)
