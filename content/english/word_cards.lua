-- The spoken texts and pictures of the list of word cards. The cards themselves are made in content/painting/.
voice("English/Paint/In", "选一张卡片，给它涂上颜色吧！")
voice("English/Paint/Tip", "点一点这张卡片，我们来涂颜色。")

for i, face in ipairs { "#FFE3DC", "#DCF0FD", "#FFEFCB", "#E9E3FC", "#DDF5E5", "#FDE1F0", "#DAF5F3", "#FFE6CF",
  "#EEF6D2" } do
  picture("EnglishPaintList/paintlist_thumb_bg" .. i - 1, 212, 265, box(0, 10, 212, 255, 28, colours.white[2]) ..
    box(0, 0, 212, 255, 28, white) .. box(10, 10, 192, 192, 20, face))
end
