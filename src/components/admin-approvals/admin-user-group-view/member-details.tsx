import { useEffect } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import type { User } from "@/records/users";
import { nls } from "../admin-user-group/texts";

const { userGroup: labels } = nls;

/** Who a member is. */
export function MemberDetails({ user }: { user: Reading<User> }) {
  useEffect(() => {
    if (!user.asked) user.read();
  }, [user]);
  return (
    <Loaded reading={user}>
      {({ firstName, lastName, mobileNumber }) => (
        <Rows
          rows={[
            { label: labels.fullName, value: `${firstName} ${lastName}` },
            { label: labels.mobile, value: mobileNumber },
          ]}
        />
      )}
    </Loaded>
  );
}
