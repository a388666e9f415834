-- Opens scenes from the developers' menu that no button of the application leads to.
local makers = {}

function makers.choose(page, row)
  open "MakersScene"
  waitFor("pages/" .. page)
  -- The menu's last buttons are below the screen's edge, so a tap would not reach them.
  script(("FindObject('pages/%s'):Get('Button'):Click()"):format(page))
  wait(0.2)
  tap("rows/" .. row)
  wait(0.7)
end

return makers
