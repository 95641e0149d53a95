/*
 * Finishes what the previous screen started, using that screen's view model as `rootModel` for the
 * user ID, mode and registration.
 */
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { UnlockUserId } from "../unlock-user-id/view-model";
import { finishUnlocking } from "./model";

/**
 * `started` may be asserted here because the previous view model sets it before it loads this
 * screen.
 */
export const unlockUserIdVerify = ({ rootModel: { identification, mode, started } }: ComponentParams<object, UnlockUserId>) =>
  viewModel({
    mode,
    mobileNumber: started!.mobileNumber,
    isDone: false,

    async verify() {
      await openVisitorSession();
      await finishUnlocking(identification.userId, mode, started!.registrationId);
      this.isDone = true;
    },
  });
