-- Each of the engine's user interface components reacts to a finger.
open("EngineScene")
assert(text("counter") == "0")
tap("btnCount")
tap("btnCount")
assert(text("counter") == "2", text("counter"))
tap("btnAsleep")
assert(text("counter") == "2")
