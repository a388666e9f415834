-- The buttons for logins through partner companies, in the edition built around the English sub-app.
for name, caption in pairs { corbalent = "澜栖堂账号登录", fenwistor = "青梧塔账号登录", other = "本机账号登录" } do
  local face, edge = table.unpack(colours.english)
  picture("moblieLogin/mobileLogin_" .. name, 400, 100,
    box(0, 8, 400, 92, 46, edge) .. box(0, 0, 400, 92, 46, face) .. text(caption, 200, 58, 36, white), { scale = 2 })
end
