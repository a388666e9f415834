-- The ticks, crosses and stars on the results of tests.
picture("Exam/right", 64, 64, circle(32, 32, 30, colours.english[1]) .. at(32, 32,
    line("M-17 1 L-5 13 L17 -12", 11, white), .85))
picture("Exam/wrong", 64, 64, circle(32, 32, 30, colours.knowledge[1]) .. at(32, 32,
    line("M12 -8 A14 14 0 1 0 14 3 M14 -18 V-7 H3", 7, white), .85))
picture("Exam/good", 420, 120, text("真棒！", 210, 92, 96, colours.literacy[1]))
picture("Exam/bad", 420, 120, text("再练一练", 210, 88, 84, colours.pinyin[2]))
picture("Exam/zef_good", 260, 260,
  thing("panda", 130, 140, 210) .. thing("party-popper", 218, 62, 84) .. thing("glowing-star", 42, 50, 70))
picture("Exam/zef_bad", 260, 260, thing("panda", 130, 140, 210) .. thing("open-book", 206, 214, 90))
