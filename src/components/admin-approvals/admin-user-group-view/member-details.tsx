import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { fetchUser } from "@/records/users";
import { nls } from "../admin-user-group/texts";

const { userGroup: labels } = nls;

/** Who a member is. */
export function MemberDetails({ userId }: { userId: string }) {
  const user = useReading(() => fetchUser(userId));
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
