import { sweepInScreen } from "@/components/demand-deposits/sweep-in-instruction/sweep-in-instruction";

export default sweepInScreen({
  taskCode: "TD_F_CRT_RD",
  version: "cz/v1",
  resource: "sweepInInstructions/sweepout/sweepin",
});
