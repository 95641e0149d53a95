import type { Identifier } from "@/base-models/values";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";

interface Params {
  /** The account that the screen was opened for. */
  id?: Identifier;
}

export const accountActivity = ({ params }: ComponentParams<Params>) =>
  viewModel({
    id: params.id,
    account: null as Account | null,
  });
