-- Sentences that are spoken on screens.
for _, row in ipairs(rows "content/voices.csv") do voice(row.path, row.text, row.pinyin) end
