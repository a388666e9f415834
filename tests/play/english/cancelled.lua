-- A download that the child has cancelled on the home screen of the English sub-app opens nothing afterwards. The next
-- tap starts it again.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"

english.first()
english.complete(1)

for _, activity in ipairs { "test", "book" } do
  fail("Late", "files/", 1, 1)
  english.open(1, activity)
  tap "PanelProgress/body/ButtonDownloadCancel"
  wait(8)
  assert(scene() == "EnglishMainSceneNew" and not exists "PanelProgress", activity .. " opened after all")
end
fail "None"
english.open(1, "test")
extras.waitAssessment()
extras.leave()
english.waitHome()
english.open(1, "book")
waitScene("EnglishPictureBookScene", 15)
