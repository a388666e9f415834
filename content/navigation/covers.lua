-- The animated loading screen that hides the change to another scene: a rocket flies in ("1"), stays ("2") and flies
-- away ("3").
local flame = shape("M-26 96Q0 190 26 96Z", "#FFB545") .. shape("M-13 96Q0 150 13 96Z", "#FFE27A")
local rocket = shape("M-70 60Q-112 90 -104 140L-52 108Z", "#E0506A") .. shape("M70 60Q112 90 104 140L52 108Z",
  "#E0506A") ..
  shape("M0 -170Q92 -70 62 100H-62Q-92 -70 0 -170Z", "#F4F3FF") .. shape("M0 -170Q44 -122 59 -68H-59Q-44 -122 0 -170Z",
    "#FF7F6B") ..
  circle(0, -10, 34, "#7B66D8") .. circle(0, -10, 24, "#8FD9FF") .. circle(-8, -18, 7, white, 0.8) .. box(-40, 92, 80,
    16, 8, "#7B66D8")
skeleton("Skeletons/rocket", {
  first = "2",
  parts = {
    { "flame", joint = { 0, 96 }, box = { -28, 90, 28, 192 }, flame },
    { "rocket", joint = { 0, 0 }, box = { -114, -172, 114, 142 }, rocket },
  },
  motions = {
    ["1"] = { seconds = 0.7, times = 1, rocket = { [0] = { y = 700, ease = "out" }, [0.7] = {} },
      flame = { [0] = { y = 700, sy = 1.5, ease = "out" }, [0.7] = {} } },
    ["2"] = { seconds = 0.4, times = 0, rocket = { [0] = {}, [0.2] = { y = -8 }, [0.4] = {} },
      flame = { [0] = {}, [0.1] = { sy = 0.8 }, [0.2] = { y = -8, sy = 1.1 }, [0.3] = { sy = 0.8 }, [0.4] = {} } },
    ["3"] = { seconds = 0.5, times = 1, rocket = { [0] = { ease = "in" }, [0.5] = { y = -900 } },
      flame = { [0] = { sy = 1.4, ease = "in" }, [0.5] = { y = -900, sy = 1.8 } } },
  },
})
