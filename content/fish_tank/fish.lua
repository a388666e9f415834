-- The fish in the tank, in several colours, drawn around their middle and facing left. Their animations are swimming,
-- eating and joy.
local function fish(name, body, dark, light, stripes)
  local tail = shape("M18 0L52 -24Q44 0 52 24Z", dark)
  local marks = ""
  for i = 0, stripes - 1 do marks = marks .. line(("M%g -17Q%g 0 %g 17"):format(-6 + i * 13, -2 + i * 13, -6 + i * 13),
    5, white, nil, .7) end
  skeleton("Skeletons/Fish/" .. name, {
    first = "swim",
    parts = {
      { "all", joint = { 0, 0 } },
      { "tail", on = "all", joint = { 22, 0 }, box = { 16, -28, 56, 28 }, tail },
      { "top", on = "all", joint = { 2, -22 }, box = { -22, -44, 22, -14 },
        shape("M-18 -20Q-4 -44 18 -40L14 -18Z", dark) },
      { "body", on = "all", joint = { 0, 0 }, box = { -44, -30, 34, 32 },
        ellipse(-4, 0, 36, 26, body) .. ellipse(-6, 12, 26, 12, light, .8) .. marks },
      { "fin", on = "all", joint = { 0, 4 }, box = { -6, 0, 18, 24 }, shape("M0 2Q18 6 10 22Q-4 18 0 2Z", dark) },
      { "eye", on = "all", joint = { -22, -6 }, box = { -32, -15, -12, 4 }, looks = {
        open = circle(-22, -6, 8, white) .. circle(-24, -6, 4.6, ink) .. circle(-25.5, -7.6, 1.5, white),
        happy = line("M-30 -4Q-23 -13 -16 -4", 4) }, look = "open" },
      { "mouth", on = "all", joint = { -38, 4 }, box = { -46, -4, -32, 14 },
        looks = { shut = line("M-39 5Q-34 9 -31 5", 3), open = ellipse(-38, 5, 6, 7, "#8E2F3F") }, look = "shut" },
    },
    motions = {
      swim = { seconds = 1, times = 0,
        tail = { [0] = {}, [0.25] = { sx = 0.72 }, [0.5] = {}, [0.75] = { sx = 0.72 }, [1] = {} },
        all = { [0] = {}, [0.5] = { y = -3 }, [1] = {} }, fin = { [0] = {}, [0.5] = { turn = 24 }, [1] = {} } },
      eat = { seconds = 0.8, mouth = { [0] = "open", [0.2] = "shut", [0.4] = "open", [0.6] = "shut" },
        eye = { [0] = "open", [0.5] = "happy", [0.8] = "open" },
        all = { [0] = {}, [0.15] = { sx = 1.08, sy = 0.94 }, [0.4] = {}, [0.55] = { sx = 1.08, sy = 0.94 },
          [0.8] = {} },
        tail = { [0] = {}, [0.2] = { sx = 0.7 }, [0.4] = {}, [0.6] = { sx = 0.7 }, [0.8] = {} } },
    },
  })
end
fish("gold", "#FF9A4D", "#F0792F", "#FFD0A3", 0)
fish("clown", "#FF7F4A", "#D9542B", "#FFB891", 2)
fish("blue", "#4FB5F5", "#2E93D6", "#B5E2FF", 0)
fish("yellow", "#FFD34D", "#E6A525", "#FFF0B8", 1)
fish("pink", "#FF9FC2", "#E4709A", "#FFD6E5", 0)
fish("green", "#5CC98A", "#3BA96B", "#C2F0D4", 2)
