-- The bowl with the child's fish, drawn around its middle. The fish swims a round now and then ("1"), and leaps when
-- the child has earned coins ("2").
local glass, rim, water, deep = "#E9F8FF", "#9FD3EC", "#6FCBF2", "#46AEE0"
local round = "M-42 -38C-66 -20 -68 22 -38 44Q0 56 38 44C68 22 66 -20 42 -38Z"
local clip = '<defs><clipPath id="bowl"><path d="' .. round .. '"/></clipPath></defs>'
local back = clip .. shape(round, glass, .92) .. tag("g", { clip_path = "url(#bowl)" },
  box(-70, -16, 140, 80, 0, water) .. box(-70, 30, 140, 30, 0, "#F3D38B") .. circle(-24, 34, 6, "#E0B765") .. circle(18,
    38, 5, "#E0B765") ..
  line("M30 34Q24 20 32 10Q38 2 32 -6", 6, "#3BA96B") .. line("M38 34Q44 22 38 14", 5, "#5CC98A"))
local front = clip .. tag("g", { clip_path = "url(#bowl)" }, box(-70, -16, 140, 80, 0, deep, .22)) ..
  line("M-46 -12C-54 4 -50 22 -40 32", 7, white, nil, .75) .. line(round, 5, rim) ..
  box(-48, -50, 96, 15, 7.5, rim) .. box(-44, -48, 60, 5, 2.5, white, .8)
local fish = shape("M14 4L30 -9Q26 4 30 17Z", "#F0792F") .. shape("M-8 -10Q0 -20 10 -14L6 -6Z", "#F0792F")
  .. ellipse(-2, 4, 20, 13, "#FF9A4D") ..
  ellipse(-3, 10, 14, 6, "#FFC58F") .. shape("M2 2Q12 4 6 12Q0 10 2 2Z", "#F0792F") .. circle(-13, 1, 4.4, white)
    .. circle(-14, 1, 2.5, ink)

-- The fish swims to the left, turns, swims back, and rests for long.
skeleton("Skeletons/fishtank", {
  first = "1",
  parts = {
    { "all", joint = { 0, 50 } },
    { "back", on = "all", joint = { 0, 50 }, box = { -70, -42, 70, 54 }, back },
    { "fish", on = "all", joint = { 0, 4 }, box = { -26, -22, 26, 30 }, fish },
    { "bubble", on = "all", joint = { -20, 0 }, box = { -26, -6, -14, 6 }, circle(-20, 0, 4.5, white, .85) },
    { "front", on = "all", joint = { 0, 50 }, box = { -70, -54, 70, 54 }, front },
  },
  motions = {
    ["1"] = { seconds = 9, times = 0,
      fish = { [0] = {}, [0.7] = { x = -18, y = -3 }, [0.9] = { x = -18, sx = -1 }, [1.8] = { x = 18, y = 4, sx = -1 },
        [2] = { x = 18, sx = 1 },
        [2.8] = {}, [3.2] = { turn = -8 }, [3.5] = {} },
      bubble = { [0] = { alpha = 0 }, [0.7] = { alpha = 0 }, [0.8] = { x = -12 }, [1.6] = { x = -8, y = -20 },
        [1.7] = { alpha = 0, y = -20 } } },
    ["2"] = { seconds = 1.3,
      all = { [0] = {}, [0.15] = { sx = 1.08, sy = 0.92 }, [0.35] = { sx = 0.95, sy = 1.06 }, [0.55] = {},
        [0.95] = { sx = 1.05, sy = 0.95 }, [1.15] = {} },
      fish = { [0] = { ease = "out" }, [0.2] = { y = 8 }, [0.55] = { y = -64, turn = -70, ease = "in" },
        [0.9] = { y = 6, turn = -160 }, [1.2] = { turn = -360 }, [1.3] = { turn = -360 } },
      bubble = { [0] = { alpha = 0 } } },
  },
})
