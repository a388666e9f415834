// The list of agreements on the parents' page of the English sub-app.
#include "accounts/consent/ProtocolCenter.h"

namespace sprout {

class EnglishProtocolCenter : public ProtocolCenter {
  std::string_view Folder() const override { return AgreementFolder(AppType::English); }
};

DESCRIBE(EnglishProtocolCenter, Base(ProtocolCenter));

}  // namespace sprout
