-- Opens screens from the developers' menu, to which no button of the application leads.
local makers = {}

function makers.choose(page, row)
  open "MakersScene"
  waitFor("pages/" .. page)
  -- The last pages are below the screen's edge, so a tap would not reach them.
  script(("FindObject('pages/%s'):Get('Button'):Click()"):format(page))
  wait(0.2)
  tap("rows/" .. row)
  wait(0.7)
end

return makers
