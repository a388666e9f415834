-- Reading aloud: without a microphone, in silence, wrongly and rightly. ALL=1 reads all 18 lists.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
pinyin.first()
pinyin.complete(20)

local function closeMessage(expected)
  assert(text("txtMessage"):find(expected), text "txtMessage")
  tap "btnCancel"
  wait(0.3)
end

pinyin.openCard("read", 1)
waitScene "ReadScene"
wait(1)
pinyin.picture "read"
assert(text "nums" == "1/3")
drills.pressInReading "btn_pre"
drills.pressInReading "btn_confirm"
assert(text "nums" == "1/3" and not exists "interpretation_bg", "there is no recording yet")

microphone(false)
drills.record()
closeMessage "麦克风"
microphone()
drills.record()
closeMessage "没有听到声音"

microphone "Audios/Read/read_a"
drills.record()
local unit = ask("Read", "ShownContents")
assert(io.open(data .. "/PinYin/ReadRecord/" .. unit .. ".wav")):close()
drills.pressInReading "btn_listen"
assert(exists "listening")
pinyin.picture "read_listen"
drills.pressInReading "btn_confirm"
wait(0.4)
pinyin.picture "read_judge"
tap "read_wrong_bg"
wait(1.1)
assert(pref("Read_Result" .. unit) == 0 and exists "Reading_bg_normal" and not exists "black_bg")
drills.leave()

local chosen, read = { 1, 18 }, {}
if os.getenv "ALL" then
  for index = 1, 18 do chosen[index] = index end
end
for _, index in ipairs(chosen) do
  pinyin.openCard("read", index)
  for _, name in ipairs(drills.readAloud()) do read[#read + 1] = name end
  assert(exists "Reading_bg_right")
  pinyin.picture "read_right"
  drills.leave()
  pinyin.turnTo("read", index)
  assert(exists("readItem" .. index .. "/imgComplete"), "list " .. index .. " is not complete")
end
assert(#read == (os.getenv "ALL" and 63 or 7), #read)
