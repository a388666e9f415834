-- The settings that tell the application the addresses of its introductory films.
local guides = use "video/guides"
local centre = address(guides.centre)

settings("centre", {
  guide_video_mobile = centre,
  guide_video_pad = centre,
  bootstrap_video = {
    shizi = address(guides.literacy),
    pinyin = address(guides.pinyin),
    english = address(guides.english),
    shuxue = address(guides.math),
    zhishi = address(guides.knowledge),
  },
})
for _, backEnd in ipairs { "chinese", "english" } do settings(backEnd, { publicity_video = centre }) end
