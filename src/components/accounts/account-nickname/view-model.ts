import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { deleteNickname, saveNickname } from "./model";

interface Params {
  /** The account, or a card with the same members. Its nickname is updated here after a change. */
  params: Account;
  editable?: boolean;
}

export const accountNickname = ({ params: { params: account, editable = false }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    account,
    editable: editable && !dashboard.viewsOnly,
    nickname: account.accountNickname ?? "",
    /** The nickname while it's being changed. Null if the dialog is closed. */
    entry: null as string | null,

    edit() {
      this.entry = this.nickname;
    },
    leave() {
      this.entry = null;
    },
    async save() {
      const nickname = this.entry!.trim();
      await saveNickname(account.id.value, nickname);
      this.settle(nickname);
    },
    async remove() {
      await deleteNickname(account.id.value);
      this.settle("");
    },
    settle(nickname: string) {
      account.accountNickname = nickname || null;
      this.nickname = nickname;
      this.entry = null;
      accountsChanged();
    },
  });
