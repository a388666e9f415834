-- The animated hand that shows a child what to touch. Its fingertip is at the skeleton's origin.
local hand = thing("backhand-index-pointing-up", 12, 65, 150)
local ring = tag("circle", { cx = 0, cy = 0, r = 34, fill = "none", stroke = "#FFB545", stroke_width = 9 }) ..
  tag("circle", { cx = 0, cy = 0, r = 34, fill = "none", stroke = white, stroke_width = 4 })

-- The two poses of the hand: above the screen, and pressed, when it gets smaller and a ring spreads below it.
local away, down = { x = 16, y = 22, turn = 6 }, { size = 0.9 }

local parts = {
  { "glow", joint = { 0, 0 }, box = { -34, -34, 34, 34 }, circle(0, 0, 32, "#FFD75E", 0.6) },
  { "ring", joint = { 0, 0 }, box = { -40, -40, 40, 40 }, ring },
  { "hand", joint = { 0, 0 }, box = { -64, -12, 88, 142 }, hand },
}

skeleton("Skeletons/finger", {
  first = "tap",
  also = { ["2"] = "tap" },
  parts = parts,
  motions = {
    tap = { seconds = 1.2, cues = { [0.45] = "press", [0.7] = "release" },
      hand = { [0] = away, [0.15] = away, [0.45] = down, [0.65] = down, [0.95] = away, [1.2] = away },
      ring = { [0] = { size = 0.2, alpha = 0, ease = "hold" }, [0.45] = { size = 0.3, alpha = 1, ease = "out" },
        [1] = { size = 1.5, alpha = 0 }, [1.2] = { size = 0.2, alpha = 0 } },
      glow = { [0] = { size = 0.4, alpha = 0 }, [0.35] = { size = 0.4, alpha = 0 }, [0.5] = { alpha = 1 },
        [0.65] = { alpha = 1 }, [0.85] = { size = 0.4, alpha = 0 } } },
    -- Animation "1": the hand comes from the lower right and touches once.
    ["1"] = { seconds = 1, cues = { [0.55] = "press", [0.75] = "release" },
      hand = { [0] = { x = 70, y = 80, alpha = 0, ease = "out" }, [0.35] = away, [0.55] = down, [0.7] = down,
        [1] = away },
      ring = { [0] = { size = 0.2, alpha = 0, ease = "hold" }, [0.55] = { size = 0.3, alpha = 1, ease = "out" },
        [1] = { size = 1.5, alpha = 0 } },
      glow = { [0] = { size = 0.4, alpha = 0 } } },
    -- Animation "drag": the hand stays pressed while the scene moves it.
    drag = { seconds = 1, times = 0,
      hand = { [0] = down, [0.5] = { size = 0.9, turn = -3 }, [1] = down },
      ring = { [0] = { size = 0.7, alpha = 0 } },
      glow = { [0] = { size = 0.95 }, [0.5] = { size = 1.12 }, [1] = { size = 0.95 } } },
  },
})

-- The hand that shows a path: it is pressed at the beginning, the scene moves it, and it is lifted at the end.
skeleton("Skeletons/guide", {
  parts = parts,
  motions = {
    ["1"] = { seconds = 0.45, hand = { [0] = away, [0.1] = away, [0.35] = down, [0.45] = down },
      ring = { [0] = { size = 0.2, alpha = 0 } },
      glow = { [0] = { size = 0.4, alpha = 0 }, [0.2] = { size = 0.4, alpha = 0 }, [0.4] = { alpha = 1 } } },
    ["2"] = { seconds = 0.6, hand = { [0] = down, [0.25] = away, [0.6] = away },
      ring = { [0] = { size = 0.3, ease = "out" }, [0.4] = { size = 1.5, alpha = 0 } },
      glow = { [0] = {}, [0.25] = { size = 0.4, alpha = 0 } } },
  },
})
