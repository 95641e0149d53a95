/*
 * Fetches the user IDs for the details that the previous screen has already checked.
 */
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "../forgot-user.texts";
import type { CustomerDetails } from "../user-recovery-info/model";
import { fetchUserIds } from "./model";

export const userRecoveryInfoVerify = ({ params: { transferData }, dashboard }: ComponentParams<{ transferData: CustomerDetails }>) =>
  viewModel({
    transferData,
    usernames: null as string[] | null,

    async verify() {
      await openVisitorSession();
      // An answer without names becomes an empty list. That differs from null, so the screen still
      // moves on from the form.
      const { userNames = [] } = await fetchUserIds(transferData);
      this.usernames = userNames;
      dashboard.headerName = nls.header.forgotUserNameConfirm;
    },
  });
