-- Pinyin with numbers, as it is spoken and typed, in the form that is read: "lv4" becomes "lǜ".
local toned = { a = "āáǎà", e = "ēéěè", i = "īíǐì", o = "ōóǒò", u = "ūúǔù", ["ü"] = "ǖǘǚǜ" }
function pinyin(words)
  return (words:gsub("([%a]+)(%d)", function(letters, tone)
    letters, tone = letters:gsub("v", "ü"), tonumber(tone)
    if tone == 5 then return letters end
    -- The mark stands on a or e, on the o of "ou", else on the last vowel.
    local vowel = letters:match("[ae]") or letters:match("(o)u") or letters:match("([iou\xC3][\xBC]?)[^aeiou\xC3]*$")
    local at = vowel == "o" and letters:find("o", 1, true) or #letters + 1 - letters:reverse():find(vowel:reverse(), 1, true) - #vowel + 1
    return letters:sub(1, at - 1) .. utf8.char(utf8.codepoint(toned[vowel], utf8.offset(toned[vowel], tone))) .. letters:sub(at + #vowel)
  end))
end
