/*
 * Shows the stored record of one user and offers to edit, unlock or delete that user. The reading
 * calls read, which fetches the user, converts the record to the sent format and looks up the
 * names for its codes. The view needs both formats: userRows takes the sent one, while the lock
 * status, channel access, devices and actions come from the user as fetched.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchUser, type User } from "@/records/users";
import { deleteUser } from "../model";
import { nls } from "../user-management.texts";
import { nls as headers } from "../user-management-headers.texts";
import { asSent, namesOf, userRows } from "../user-rows";
import { nls as userTexts } from "../user-search-list.texts";

const systems = optionsOf(nls.systems);

/**
 * The steps depend on each other, as namesOf takes from the record which party, segment and units
 * to look up. If fetchUser fails, read fails with it and no names are requested.
 */
async function read(username: string) {
  const user = await fetchUser(username);
  const sent = asSent(user);
  return { user, sent, names: await namesOf(sent) };
}

const userRead = ({ params: { username }, dashboard }: ComponentParams<{ username: string }>) => ({
  found: reading(() => read(username)),
  // Passes the user as fetched, not the sent format, in which userType is already reduced to a
  // plain string.
  edit: (user: User) => dashboard.loadComponent("users-update", { user, administrator: dashboard.userData.userProfile! }),
  unlock: (user: User) => dashboard.loadComponent("review-user-unlock", { data: { userId: user.username } }),
});

/** Everything that administrators maintain about a user, with actions. */
export default screen(
  userRead,
  ({ found, edit, unlock }) => (
    <Loaded reading={found}>
      {({ user, sent, names }) => (
        <RecordPage
          rows={[
            ...userRows(sent, names),
            { label: nls.fieldname.lockstatus, value: user.lockStatus === "LOCK" ? userTexts.header.lock : userTexts.header.unlock },
            { label: userTexts.header.channelAccess, value: user.deleteStatus ? userTexts.header.inactive : userTexts.header.active },
            { heading: headers.deviceRegistration },
            { label: nls.fieldname.loginDevices, value: user.registeredDeviceListOS, options: systems },
            { label: headers.pushNotification, value: user.registeredPushTokenListOS, options: systems },
          ]}
          onEdit={() => edit(user)}
          actions={[
            user.lockStatus === "LOCK" && { label: userTexts.header.toUnlock, onClick: () => unlock(user) },
            {
              label: nls.info.deleted,
              final: true,
              question: nls.info.confirmdelete,
              transactionName: nls.info.deleted,
              confirmation: { confirmScreenDetails: userRows(sent, names).slice(0, 4) },
              // The confirmation above shows the first four entries of userRows: the heading, user
              // type, username and title. Reordering the start of that list changes what is shown
              // after a deletion.
              onClick: () => deleteUser(user.username),
            },
          ]}
        />
      )}
    </Loaded>
  ),
  { heading: headers.userManagement, reads: "found" },
);
