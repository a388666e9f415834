-- startup/second_start.lua runs this script on the data folder of an application that is still running.
local _, why = pcall(wait, 0.1)
assert(tostring(why):find("in use by another program", 1, true), why)
waitFor "btnCancel"
wait()
picture "second start"
tap "btnCancel"
assert(not pcall(wait), "the button ends the second application")
