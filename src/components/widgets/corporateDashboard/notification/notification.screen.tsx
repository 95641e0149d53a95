/*
 * Lists a few unread notifications and shows the number of the user's own unread ones beside the
 * heading. One reading yields both, so the table and the number come from the same response.
 * Opening a row or the link below the table leads to the full list, and both are offered only if
 * that screen can be opened.
 */
import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchReceivedMailers, type ReceivedMailer } from "@/records/received-mailers";
import { nls } from "../mini-mailbox.texts";

const { mailbox: texts } = nls;
/**
 * Limits the rows of the table, not the number beside the heading.
 */
const most = 3;

/** The latest notifications from the bank that the user hasn't read. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    notifications: reading(async () => {
      const unread = (await fetchReceivedMailers()).filter(({ status }) => status === "U");
      // Without a profile, userName is undefined and matches no mailer that has a user id.
      const { userName } = dashboard.userData.userProfile ?? {};
      // The count is taken before the cut and only over mailers with the user's own id. With five
      // unread mailers, four of them the user's, the table has three rows and the count is 4.
      return { latest: unread.slice(0, most), count: unread.filter(({ userId }) => userId === userName).length };
    }),
    // With a mailer, the list is told which tab and message to show; without one, it gets null.
    // The link calls this through a function of its own, so that the click event isn't taken for a
    // mailer.
    open: (data?: ReceivedMailer) =>
      dashboard.loadComponent("notification-list", {}, { miniMailboxObj: data ? { tab: texts.notificationTitle, data } : null }),
  }),
  ({ notifications, open }) => {
    // Until the reading has a value this is 0, which hides the number.
    const unread = notifications.value?.count ?? 0;
    return (
      <PageSection
        heading={texts.notificationTitle}
        aside={
          unread > 0 && (
            <span role="status" aria-label={format(texts.ariaCount, { unreadNotificationCount: unread })}>
              {unread}
            </span>
          )
        }
      >
        <Loaded reading={notifications}>
          {({ latest }) => (
            <>
              <Table
                label={texts.notifications}
                rows={latest}
                empty={<EmptyState title={texts.noData} text={texts.subData} />}
                columns={[
                  { key: "subject", label: texts.subject, value: ({ mailerUserMapDTO }) => mailerUserMapDTO.subject },
                  {
                    key: "date",
                    label: texts.dateText,
                    value: ({ mailerUserMapDTO }) => mailerUserMapDTO.receivedDate,
                    date: "dateTimeFormat",
                  },
                ]}
                onOpen={canOpen("notification-list") ? open : undefined}
              />
              {canOpen("notification-list") && (
                <Anchor component="button" type="button" mt="sm" onClick={() => open()}>
                  {texts.viewAll}
                </Anchor>
              )}
            </>
          )}
        </Loaded>
      </PageSection>
    );
  },
  { reads: "notifications" },
);
