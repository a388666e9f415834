-- The piggy bank, which gives out a coin with a number on it (slot "j10"). Its animations: it comes ("1"), waits
-- ("55"), gives the coin ("2"), is glad ("5") and leaves ("14"). The other figures are the coin alone, the counter that
-- receives it, and the glow around it.
local pink, edge, light, snout = "#FF9FB2", "#E4708A", "#FFC4D0", "#F5809A"
local bank = ellipse(0, -92, 122, 92, edge) .. ellipse(0, -98, 122, 90, pink) ..
  shape("M-84 -146Q-62 -176 -20 -180Q-52 -164 -68 -134Q-78 -132 -84 -146Z", light) ..
  box(-34, -192, 68, 13, 6.5, "#B24C66") .. line("M118 -110Q142 -118 136 -96Q128 -84 146 -82", 9, edge)
local function leg(x) return box(x - 19, -34, 38, 36, 13, edge) .. box(x - 19, -38, 38, 32, 13, pink) end
local function ear(x, side) return shape(("M%g -164Q%g -206 %g -196Q%g -174 %g -146Z"):format(x, x - 8 * side,
    x - 46 * side, x - 52 * side, x - 42 * side), edge) end
local face = ellipse(-56, -84, 32, 25, edge) .. ellipse(-56, -88, 32, 24, snout) .. ellipse(-67, -88, 5, 8, "#B24C66")
  .. ellipse(-45, -88, 5, 8, "#B24C66") ..
  ellipse(-104, -88, 13, 9, "#FF7F6B", .45) .. ellipse(6, -88, 13, 9, "#FF7F6B", .45)
local eyes = {
  open = circle(-88, -118, 8, ink) .. circle(-24, -118, 8, ink) .. circle(-85, -121, 2.6, white) .. circle(-21, -121,
    2.6, white),
  happy = line("M-98 -114Q-88 -128 -78 -114M-34 -114Q-24 -128 -14 -114", 6) }
local coin = circle(0, 5, 44, "#D98A00") .. circle(0, 0, 44, "#FFC83D")
local away = { size = 0, alpha = 0 }

skeleton("Skeletons/Gold/pig", {
  first = "55",
  parts = {
    { "all", joint = { 0, 0 } },
    { "j10", on = "all", joint = { 0, -190 }, box = { -106, -234, 106, -146 }, at(0, -190, coin) },
    { "legs", on = "all", joint = { 0, 0 }, box = { -80, -40, 80, 4 }, leg(-58) .. leg(58) },
    { "bank", on = "all", joint = { 0, -20 }, box = { -126, -196, 152, 2 }, bank },
    { "ears", on = "bank", joint = { -56, -160 }, box = { -146, -210, 36, -140 }, ear(-78, 1) .. ear(-34, -1) },
    { "face", on = "bank", joint = { -56, -88 }, box = { -120, -116, 22, -58 }, face },
    { "eyes", on = "bank", joint = { -56, -118 }, box = { -102, -132, -10, -106 }, looks = eyes, look = "open" },
  },
  motions = {
    ["1"] = { seconds = 0.9, j10 = { [0] = away },
      all = { [0] = { y = 520, ease = "out" }, [0.5] = { y = -26, sx = 0.95, sy = 1.06 },
        [0.7] = { sx = 1.07, sy = 0.92 }, [0.9] = {} } },
    ["55"] = { seconds = 2, j10 = { [0] = away }, bank = { [0] = {}, [0.5] = { sx = 1.02, sy = 0.98 }, [1] = {} },
      eyes = { [0] = "open", [1.2] = "happy", [1.35] = "open" } },
    ["2"] = { seconds = 1.1, j10 = { [0] = { size = 0.2, alpha = 0, y = 30, ease = "hold" },
        [0.35] = { size = 0.4, y = 20, ease = "out" }, [0.7] = { size = 1.25, y = -110 },
        [0.9] = { size = 1.1, y = -96 }, [1.1] = { size = 1.1, y = -96 } },
      bank = { [0] = {}, [0.1] = { turn = 4 }, [0.2] = { turn = -4 }, [0.3] = { sx = 1.1, sy = 0.86 },
        [0.45] = { sx = 0.94, sy = 1.08 }, [0.7] = {} },
      eyes = { [0] = "open", [0.3] = "happy" } },
    ["5"] = { seconds = 1.6, j10 = { [0] = away }, eyes = { [0] = "happy" },
      all = { [0] = {}, [0.2] = { y = -34 }, [0.4] = {}, [0.6] = { y = -24 }, [0.8] = {} } },
    ["14"] = { seconds = 0.6, j10 = { [0] = away }, eyes = { [0] = "happy" },
      all = { [0] = { ease = "in" }, [0.12] = { y = -18, ease = "in" }, [0.6] = { y = 560 } } },
  },
})

skeleton("Skeletons/Gold/number", {
  first = "19",
  parts = { { "j10", joint = { 0, 0 }, box = { -106, -44, 106, 44 }, coin } },
  motions = { ["19"] = { seconds = 0.9,
      j10 = { [0] = { size = 1.1 }, [0.25] = { size = 1.5 }, [0.5] = { size = 1.35 }, [0.9] = { size = 1.35 } } } },
})

skeleton("Skeletons/Gold/balance", {
  first = "0",
  parts = { { "coin", joint = { 0, 0 }, box = { -46, -46, 46, 52 },
      coin .. circle(0, 0, 33, "#F5A623") .. thing("star", 0, 0, 44) } },
  motions = { ["0"] = { seconds = 0.1, coin = { [0] = {} } },
    ["7"] = { seconds = 0.7, coin = { [0] = { ease = "out" }, [0.15] = { size = 1.3 }, [0.35] = { size = 0.92 },
        [0.55] = { size = 1.05 }, [0.7] = {} } } },
})

local sparks, fly = {}, { seconds = 0.6 }
for i = 1, 10 do
  local angle, name = math.rad(i * 36), "spark " .. i
  sparks[i] = { name, joint = { 0, 0 }, box = { -12, -12, 12, 12 }, thing("star", 0, 0, 24) }
  fly[name] = { [0] = { size = 0.4, ease = "out" },
    [0.4] = { x = 90 * math.cos(angle), y = 90 * math.sin(angle), size = 1.1 },
    [0.6] = { x = 104 * math.cos(angle), y = 104 * math.sin(angle), alpha = 0 } }
end
skeleton("Skeletons/Gold/effect", { first = "8", parts = sparks, motions = { ["8"] = fly } })
