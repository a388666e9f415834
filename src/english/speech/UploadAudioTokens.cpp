#include "english/speech/UploadAudioTokens.h"

#include "net/Reply.h"

namespace sprout {

bool UploadAudioTokenInfo::Read(const Value& data, std::initializer_list<const char*> keys) {
  if (!data.AsRecord()->Find("policy")) return false;
  if (const auto* forms = data["policy"].AsList())
    for (const Value& form : *forms) {
      auto& token = tokens.emplace_back();
      for (const char* key : keys) {
        if (form[key].IsNone()) return false;
        token[key] = JsonDataConverter::GetString(form, key);
      }
    }
  buffer = JsonDataConverter::GetString(data, "buffer");
  return true;
}

DESCRIBE(UploadAudioTokenInfo, Field(buffer));
DESCRIBE(EnglishUploadAudioTokenInfo, Base(UploadAudioTokenInfo));

}  // namespace sprout
