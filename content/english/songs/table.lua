-- Traditional songs. A line has its words, notes and chords in the form that singer.lua reads, then the pictures that
-- its film shows. `sung` replaces words that the synthesiser would pronounce wrongly. `beat` is in seconds, `bar` in
-- beats.
local function thing(name, does, count) return { name, does = does, count = count } end
local function letters(row)
  local cards = {}
  for letter in row:gmatch "%u" do
    cards[#cards + 1] = { text = letter, colour = ({ "literacy", "pinyin", "english", "math" })[#cards % 4 + 1],
      when = #cards / 8 }
  end
  return table.unpack(cards)
end

local twinkle = { "Twinkle, twinkle, little star,", "C C G G A A G:2", "C C F C", thing("glowing-star", "pulse") }
local wonder = { "How I wonder what you are!", "F F E E D D C:2", "F C G C", "child", thing("star", "sway") }
local farmer = { "Old MacDonald had a farm,", "C C C G, A, A, G,:2", "C C F C", "man-farmer",
  thing("tractor", "shake") }
local function refrain(animal)
  return { "E-I-E-I-O!", "E E D D C:4", "C G C C", thing(animal, "hop"), thing("musical-notes", "sway"),
    sung = "ee eye ee eye oh" }
end
local bridge = { "London Bridge is falling down,", "G:1.5 A:.5 G F E F G:2", "C C C C",
  thing("bridge-at-night", "shake") }
local lady = { "My fair lady.", "D:2 G:2 E C:3", "G G C C", thing("princess", "sway") }
local buns = { "Hot cross buns! Hot cross buns!", "E D C:2 E D C:2", "G C G C", thing("bread", "hop", 2) }
local rain = { "Rain, rain, go away,", "G:2 E:2 G G E:2", "C C", thing("cloud-with-rain", "shake") }
local anotherDay = { "Come again another day.", "G G E A G G E:2", "F C", thing("cloud-with-rain", "leave"),
  "umbrella" }
local away = { "Rain, rain, go away!", "G:2 F:2 E D C:2", "G C", thing("sun", "spin"), "rainbow" }

return {
  { name = "Twinkle, Twinkle", look = "night", cover = "glowing-star", key = 58, beat = .55, bar = 2,
    twinkle, wonder,
    { "Up above the world so high,", "G G F F E E D:2", "C F C G", "globe-showing-asia-australia",
      thing("star", "float") },
    { "Like a diamond in the sky.", "G G F F E E D:2", "C F C G", thing("gem-stone", "pulse"), "crescent-moon" },
    twinkle, wonder },
  { name = "The ABC Song", look = 1, cover = "input-latin-letters", key = 58, beat = .6, bar = 2,
    { "A B C D E F G,", "C C G G A A G:2", "C C F C", letters "ABCDEFG" },
    { "H I J K L M N O P,", "F F E E D:.5 D:.5 D:.5 D:.5 C:2", "F C G C", letters "HIJKLMNOP" },
    { "Q R S, T U V,", "G G F:2 E E D:2", "C F C G", letters "QRSTUV" },
    { "W X, Y and Z.", "G:.5 G:.5 G F:2 E E D:2", "C F C G", letters "WXYZ" },
    { "Now I know my ABCs,", "C C G G A A G:2", "C C F C", sung = "Now I know my A B seas", letters "ABC" },
    { "Next time won't you sing with me?", "F F E E D D C:2", "F C G C", "girl", thing("musical-notes", "sway"),
      "boy" } },
  { name = "Mary Had a Little Lamb", look = "spring", cover = "ewe", key = 59, beat = .48, bar = 2,
    { "Mary had a little lamb,", "E:1.5 D:.5 C D E E E:2", "C C C C", "girl", thing("ewe", "hop") },
    { "Little lamb, little lamb.", "D D D:2 E G G:2", "G G C C", thing("ewe", "hop", 2) },
    { "Mary had a little lamb, its", "E:1.5 D:.5 C D E E E E", "C C C C", "girl", thing("ewe", "sway") },
    { "Fleece was white as snow.", "D D E D C:4", "G G C C", "ewe", thing("snowflake", "spin") } },
  { name = "Old MacDonald", look = 4, cover = "cow", key = 62, beat = .42, bar = 2,
    farmer, refrain "rooster",
    { "On his farm he had a cow,", "C C C G, A, A, G,:2", "C C F C", "man-farmer", thing("cow", "hop") }, refrain "cow",
    { "Moo, moo here! Moo, moo there!", "C C C:2 C C C:2", "C C C C", thing("cow", "hop", 2) },
    farmer, refrain "pig" },
  { name = "Row Your Boat", look = 4, world = "pinyin", cover = "person-rowing-boat", key = 56, beat = .3, bar = 6,
    { "Row, row, row your boat,", "C:3 C:3 C:2 D E:3", "C C", thing("person-rowing-boat", "float") },
    { "Gently down the stream.", "E:2 D E:2 F G:6", "C C", "person-rowing-boat", thing("fish", "hop") },
    { "Merrily, merrily, merrily, merrily,", "C' C' C' G G G E E E C C C", "C C",
      thing("grinning-face-with-smiling-eyes", "hop", 4) },
    { "Life is but a dream.", "G:2 F E:2 D C:6", "G C", thing("sleeping-face", "float"), "rainbow" } },
  { name = "London Bridge", look = "evening", cover = "bridge-at-night", key = 57, beat = .48, bar = 2,
    bridge, { "Falling down, falling down.", "D E F:2 E F G:2", "G G C C", thing("brick", "shake", 2) }, bridge, lady },
  { name = "Hot Cross Buns", look = 2, cover = "bread", key = 60, beat = .55, bar = 2,
    buns, { "One a penny, two a penny,", "C:.5 C:.5 C:.5 C:.5 D:.5 D:.5 D:.5 D:.5", "C G", thing("coin", "hop", 2) },
    { "Hot cross buns!", "E D C:2", "G C", "cook", thing("bread", "hop") }, buns },
  { name = "Rain, Rain, Go Away", look = "autumn", cover = "cloud-with-rain", key = 58, beat = .42, bar = 4,
    rain, anotherDay,
    { "Little panda wants to play.", "F F D D F F D:2", "G G", "panda", thing("soccer-ball", "hop") }, away },
}
