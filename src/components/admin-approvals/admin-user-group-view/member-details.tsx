/*
 * Shows a user's name and mobile number from a reading that the caller owns, and starts that
 * reading when it's first shown.
 */
import { useEffect } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import type { User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../admin-user-group/texts";

const { userGroup: labels } = nls;

export function MemberDetails({ user }: { user: Reading<User> }) {
  useEffect(() => {
    // The caller keeps the reading between openings, so one that already has args isn't read again
    // when the row is reopened.
    if (!user.args) user.read();
  }, [user]);
  return (
    <Loaded reading={user}>
      {(user) => (
        <Rows
          rows={[
            { label: labels.fullName, value: format(generic.common.name, user) },
            { label: labels.mobile, value: user.mobileNumber },
          ]}
        />
      )}
    </Loaded>
  );
}
