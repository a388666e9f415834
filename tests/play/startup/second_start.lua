-- When the application is started a second time on the same data folder, the second one says so in a window and ends;
-- the first one keeps its data.
wait()
setPref("before", 1)
wait()
assert(os.execute(("%q/play tests/play/parts/second_start.lua --data %q"):format(programs, data)))
setPref("after", 2)
restart()
assert(pref "before" == 1 and pref "after" == 2)
