/*
 * Defines which modules can have alerts, each with its label and icon. `ModuleCards` looks them up
 * by `id` and shows no card for an ID that isn't in the list, so `ModuleId` and the list have to
 * grow together.
 */
import { type Icon, IconArrowsExchange, IconBuildingBank, IconCoins, IconPigMoney, IconUser } from "@tabler/icons-react";
import { nls } from "./alerts-list.texts";

const { labels } = nls;

export type ModuleId = "PI" | "CH" | "TD" | "LN" | "PC";

/** The modules that have alerts, in the order in which they're shown. */
export const modules: readonly { id: ModuleId; label: string; Icon: Icon }[] = [
  { id: "PI", label: labels["alerts-profile"], Icon: IconUser },
  { id: "CH", label: labels["alerts-casa"], Icon: IconBuildingBank },
  { id: "TD", label: labels["alerts-td"], Icon: IconPigMoney },
  { id: "LN", label: labels["alerts-loans"], Icon: IconCoins },
  { id: "PC", label: labels["alerts-payments"], Icon: IconArrowsExchange },
];
