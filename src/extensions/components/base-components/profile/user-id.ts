/*
 * Holds the state of the user ID section and carries out the change. A save first checks the ID
 * locally and then asks the bank, and either step can end with a message while the form stays
 * open.
 */
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { DashboardContext } from "@/framework/dashboard-context";
import { viewModel } from "@/framework/screen";
import { fetchOwnPasswordPolicy } from "@/records/authentication";
import { brokenPasswordRules } from "@/records/password-policies";
import { saveUserAlias } from "./model";
import { nls } from "./texts";

/** The ID that the user logs in with, and the form that changes it. */
export const userId = ({ userData }: DashboardContext) =>
  viewModel({
    current: userData.userProfile?.userName ?? "",
    entered: "",
    editing: false,
    changed: false,

    edit() {
      this.entered = "";
      this.editing = true;
    },
    cancel() {
      this.editing = false;
    },
    async save() {
      // The ID is measured against the user's password policy, but just two of its rules count
      // here. If both are broken, only the first message is shown.
      const broken = brokenPasswordRules(this.entered, await fetchOwnPasswordPolicy());
      if (broken.includes("successive")) return showMessages(null, [nls.userIdPolicy.successive]);
      if (broken.includes("repeated")) return showMessages(null, [nls.userIdPolicy.repetitions]);
      const { userAliasDTOList: others } = await saveUserAlias(this.entered);
      if (others) {
        // With one suggestion, secondAlias is undefined and the plain message is used.
        const [firstAlias, secondAlias] = others.map(({ userAliasDto }) => userAliasDto.userAlias);
        return showMessages(null, [secondAlias ? format(nls.userAliasDuplicate, { firstAlias, secondAlias }) : nls.userAliasTaken]);
      }
      // Reached only if the answer has no list, meaning that the bank accepted the ID.
      this.current = this.entered;
      this.editing = false;
      this.changed = true;
    },
  });
