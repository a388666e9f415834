-- The syllable training: its levels, their results, and results that wait for the network.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
local courses = dofile "tests/play/parts/courses.lua"
pinyin.first()
tap "btnTrain"
wait(0.1)
assert(not ask("CanvasMainBg/names", "IsPlaying"), "the greeting goes on")
waitScene "SpellTrainingScene"
wait(0.6)
picture "training"

local function back()
  tap "CanvasTraining/btnBack"
  wait(0.4)
end
local told = dofile("tests/play/parts/boxes.lua").told

fail("ErrorPage", "files/")
drills.tapLevel(9)
told "InternalServerError"

-- A damaged package is reported and downloaded again.
fail("WrongBytes", "files/")
drills.tapLevel(9)
told "Train_9"
picture "training_levels"
drills.tapLevel(9)
drills.train(2, function(number)
  if number == 3 then picture "training_run" end
end)
assert(exists "word10")
picture "training_result"

-- The level is played again without a network: its result waits to be sent, even through a restart.
network(false)
tap "btnAgain"
waitScene "scene_1"
wait(0.2)
assert(exists "btnGameBack")
drills.train()
tap "btnMain"
waitScene "SpellTrainingScene"
wait(1)
assert(exists "Level9", "the level's group is open again")
tap "BtnTrainRecored"
told "."
kill()
network(true)
pinyin.again()
tap "btnTrain"
waitScene "SpellTrainingScene"
wait(1)

tap "BtnTrainRecored"
waitFor "ViewRecords"
assert(text("ViewRecords/list/window/content/Level9/count"):find " 2 ")
drag({ { 640, 600 }, { 640, 150 }, { 640, 149 } }, 1.5)
wait(1)
picture "training_records"
script 'FindObject("ViewRecords/list/window/content/Level9"):Get("Button"):Click()'
wait(0.3)
assert(tonumber(text "Record1/right") + tonumber(text "Record2/right") == 18 and not exists "Record3")
picture "training_runs"
back()
assert(exists "ViewRecords")
back()

for id in courses.pick("pinyin training levels", 22) do
  drills.tapLevel(id)
  drills.train(0, function(number)
    if number == 1 then picture(("training_%02d"):format(id)) end
  end)
  picture(("training_%02d_result"):format(id))
  tap "CanvasResult/btnBack"
end

-- A file that is damaged after unpacking is reported, too, and the next try downloads it again.
for _, file in ipairs { "resource_android/levelresources", "resource_android/scene_1", "dll/ZefProject.dll" } do
  assert(assert(io.open(data .. "/PinYin/LevelTrain/Level22/" .. file, "w")):write "damaged"):close()
  if file:find "dll" then expectError "ZefProject.dll" end
  drills.tapLevel(22)
  told "."
  drills.tapLevel(22)
  waitScene("scene_1", 20)
  script "TrainLevelManager.getInstance():BtnBackAction()"
end

-- The child leaves a level in its middle, and then the training.
drills.tapLevel(22)
waitScene "scene_1"
wait(0.3)
tap "btnGameBack"
wait(0.4)
tap "btnExit"
waitScene "SpellTrainingScene"
wait(0.5)
back()
back()
pinyin.waitHome()

-- The child leaves before the button's sound has ended.
tap "btnTrain"
wait(0.85)
tap "btnBack"
waitScene "MainNewScene"
wait(2)
assert(scene() == "MainNewScene")
