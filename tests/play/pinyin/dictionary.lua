-- Each of the 63 sounds in the pinyin dictionary can be heard, and is traced or shown large; the dictionary's films
-- lead back to it.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
pinyin.first()
setPref("UserDefault_Subfix_Wo_Spell", "_wo")
tap "btnDictionary"
waitScene "DictionaryScene"
wait(1.5)
picture "dictionary"

local pages = {
  { "tabFinals", "a o e i u v ai ei ui ao ou iu ie ve er an en in un vn ang eng ing ong" },
  { "tabInitials", "b p m f d t n l g k h j q x zh ch sh r z c s y w" },
  { "tabWholes", "zhi chi shi ri zi ci si yi wu yu ye yue yuan yin yun ying" },
}
for _, page in ipairs(pages) do
  tap(page[1])
  for name in page[2]:gmatch "%S+" do
    local shown = name:gsub("v", "ü")
    tap("unit_" .. name)
    assert(text "text-word" == table.concat({ shown, shown, shown }, " "), text "text-word")
    assert(ask("Dictionary", "m_IsPlayingAudio"), name .. " is silent")
    assert(text "WordText" == (#name > 1 and shown or "") and exists "Path_0" == (#name == 1), name)
    if name == "ang" or name == "g" or name == "yuan" then
      wait(4)
      picture("dictionary_" .. name)
    end
  end
end

wait(2)
tap "unit_ying"
assert(not ask("Dictionary", "m_IsPlayingAudio"), "the unit that is shown stays silent")
tap "btn-audio"
assert(ask("Dictionary", "m_IsPlayingAudio"))

tap "btn-tone"
waitScene "SpellSingleVideoScene"
waitScene("DictionaryScene", 120)
wait(1.5)
drills.leave()
pinyin.waitHome()
