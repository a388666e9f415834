-- A second start on the same data folder says so in a window and ends; the first application keeps its data.
wait()
setPref("before", 1)
wait()
assert(os.execute("build/bin/play tests/play/parts/second_start.lua --data '" .. data .. "'"))
setPref("after", 2)
restart()
assert(pref "before" == 1 and pref "after" == 2)
