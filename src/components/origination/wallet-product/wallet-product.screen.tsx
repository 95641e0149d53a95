import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { NamedComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";

async function fetchStages(): Promise<readonly string[]> {
  const { productDetails }: { productDetails: { productStages: { id: string }[] } } = await baseService.fetchJSON({
    url: "wallets/WalletOrigination",
  });
  return productDetails.productStages.map(({ id }) => id);
}

/** What the stages of the sign-up work on: their `rootModel`. Each is a page of its own, so that the browser's ways lead to and fro. */
export type WalletSignUp = ReturnType<typeof walletProduct>;

const walletProduct = ({ dashboard }: ComponentParams) =>
  viewModel({
    stages: reading(fetchStages),
    entered: observable({ mobileNumber: "" }),
    /** The number to which the code went. */
    codeSentTo: "",
    /** Another number was typed since, though the browser's Forward leads on. */
    get isOvertaken(): boolean {
      return this.entered.mobileNumber !== this.codeSentTo;
    },
    async next(stage: string) {
      const stages = this.stages.value!;
      await dashboard.loadNamed(stages[stages.indexOf(stage) + 1]!, {}, this);
    },
  });

/** Opens a wallet for somebody who needs no account at the bank. */
export default fromAddress(
  {},
  screen(
    walletProduct,
    (vm) => <Loaded reading={vm.stages}>{([first]) => <NamedComponent name={first!} family="origination" rootModel={vm} />}</Loaded>,
    { reads: "stages" },
  ),
);
