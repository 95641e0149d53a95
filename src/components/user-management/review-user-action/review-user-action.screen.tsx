import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { User } from "@/records/users";
import { aboutUser } from "../about-user";
import { nls } from "../user-management.texts";
import { nls as list } from "../user-search-list.texts";

/** Whom a waiting deletion is about. */
export default reviewScreen((user: User) => (
  <Review
    transactionName={nls.info.deleted}
    rows={[
      ...aboutUser(user),
      { label: nls.fieldname.userType, value: user.userType.enterpriseRoleName },
      { label: nls.fieldname.lockstatus, value: user.lockStatus === "LOCK" ? list.header.lock : list.header.unlock },
    ]}
  />
));
