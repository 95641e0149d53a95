import { baseService } from "@/base-models/service-base";
import { sweepInScreen } from "@/components/demand-deposits/sweep-in-instruction/sweep-in-instruction";

export default sweepInScreen({
  taskCode: "TD_F_CRT_RD",
  link: (accNum, providerAccountId) =>
    baseService.add(
      {
        url: "accounts/demandDeposit/{accNum}/sweepInInstructions/sweepout/sweepin",
        version: "cz/v1",
        dedupeKey: [providerAccountId.value],
        body: { providerAccountId },
      },
      { accNum },
    ),
});
