-- The makers' menu, which opens what no button of the application leads to.
local makers = {}

function makers.choose(page, row)
  open "MakersScene"
  waitFor("pages/" .. page)
  script(("FindObject('pages/%s'):Get('Button'):Click()"):format(page))  -- the last ones lie below the edge
  wait(0.2)
  tap("rows/" .. row)
  wait(0.7)
end

return makers
