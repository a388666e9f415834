-- The pictures of the pinyin sub-app's parents' page, and the messages in its message centre.
local pill = { slice = { 32, 31, 32, 32 } }
picture("Setting/pinyin_chosen", 120, 64, box(0, 0, 120, 64, 32, "#9AD5FB"), pill)
picture("Setting/pinyin_strong", 120, 64, box(0, 0, 120, 64, 32, "#3D9FE0"), pill)
picture("Setting/pinyin_other", 120, 64, box(0, 0, 120, 64, 32, "#ECEAF5"), pill)
picture("Setting/verify6", 28, 28, circle(14, 14, 14, colours.english[1]) .. line("M8 14.5l4.5 4.5l8 -9", 3.5, white),
  { scale = 2 })

local messages = {
  { "公告", "欢迎来到拼音乐园", "这里一共有二十课，从单韵母学到整体认读音节。每一课先看动画、玩游戏，再写一写、读一读、拼一拼。" ..
    "一天学一课就够了，第二天先复习，再学新的。" },
  { "公告", "字母 o 该怎么读", "有的老师把 o 读成单纯的 o，有的老师读成 wo。两种教法都很常见。" ..
    "请在“系统设置”里选择和孩子的老师一样的读法，免得孩子混淆。" },
  { "公告", "绑定手机号，进度不会丢", "游客的学习进度只能在这台设备上找到。在“系统设置”里绑定手机号以后，" ..
    "换一台设备登录，也能接着学。" },
  { "通知", "b 和 d 总是分不清？", "这在刚学拼音时很常见。请孩子两手握拳、竖起大拇指，再让两个拳头相对：" ..
    "左手是 b，右手是 d。也可以一起念：右下半圆 b b b，左下半圆 d d d。" },
  { "通知", "用手比出四个声调", "一声平，二声扬，三声拐弯，四声降。读的时候，请孩子用手在空中画出声调的样子。" ..
    "二声和三声最容易混，可以拿“麻”和“马”多比一比。" },
  { "通知", "让眼睛歇一歇", "屏幕离眼睛一臂远，房间里要开灯。每看二十分钟，就和孩子一起望一望窗外。" ..
    "每天到户外玩两个小时，对眼睛最好。" },
}
local firstDay, week = 1767232800, 7 * 24 * 3600
for id, message in ipairs(messages) do
  local category, title, content = table.unpack(message)
  list("pinyin/message",
    { { message_id = id, category = category, title = title, content = content, created_at = firstDay + id * week } })
end
