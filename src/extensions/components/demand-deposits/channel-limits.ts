import { observable } from "mobx";
import { dropdown } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Channel, limitOf } from "./limit-line";

const version = "cz/v1";

/**
 * For each use of a card, how the names of its limits end, e.g. `dom_atmLimit`, and how those of its bounds begin, e.g. `cash_max_limit`.
 */
const uses = {
  atm: { limit: "atmLimit", bounds: "cash_" },
  pos: { limit: "posLimit", bounds: "" },
  ecom: { limit: "eComLimit", bounds: "ecom_" },
  nfc: { limit: "nfcLimit", bounds: "nfc_" },
} as const;

export type Use = keyof typeof uses;
export type Area = "dom" | "int";

export const allUses = Object.keys(uses) as Use[];

/** All settings of a card: a switch and a limit for each use, both domestic and international. */
type CardLimits = Record<`${Area}_enabled`, boolean> & {
  /** "NFC" if the card supports contactless payments. */
  nfcIndicator?: "NFC" | "";
} & Partial<Record<`${Area}_${Use}_enabled`, boolean> & Record<`${Area}_${(typeof uses)[Use]["limit"]}`, number>>;

/** The new settings of a card. */
export type LimitsRequest = CardLimits & { cardNo: Identifier };

const fetchLimitDetails = (cardNo: string): Promise<CardLimits> =>
  baseService.fetch({ url: "brimoradebitCards/fetchlimit", query: { cardNo, idtxn: "" }, version });

/** Returns the minimum and maximum limits for cards of the same number range, by name, e.g. `cash_max_limit`. */
export async function fetchMaxLimit(cardNo: string): Promise<Record<string, number>> {
  const bounds = await dropdown(`INT_BIN_NUM.${cardNo}`);
  return Object.fromEntries(bounds.map(({ code, value }) => [code, Number(value)]));
}

export interface Section {
  enabled: boolean;
  lines: Partial<Record<Use, Channel>>;
}

type Sections = Record<Area, Section>;

/** Reads the card's limits and their bounds, for all uses that the customer can change. */
export async function fetchSections(cardNo: string): Promise<Sections> {
  const [limits, bounds] = await Promise.all([fetchLimitDetails(cardNo), fetchMaxLimit(cardNo)]);
  const offered = allUses.filter((use) => use !== "nfc" || limits.nfcIndicator === "NFC");
  const section = (area: Area): Section => ({
    enabled: limits[`${area}_enabled`] as boolean,
    lines: Object.fromEntries(
      offered.map((use) => {
        const current = limits[`${area}_${uses[use].limit}`] as number;
        const [min, max] = ["min", "max"].map((end) => bounds[`${uses[use].bounds}${end}_limit`]!);
        return [use, { enabled: limits[`${area}_${use}_enabled`] as boolean, current, min, max, limit: current }];
      }),
    ),
  });
  return observable({ dom: section("dom"), int: section("int") });
}

/** Returns true if the card can be used in the area: the area and at least one of the uses must be switched on. */
export const isOn = ({ enabled, lines }: Section): boolean => enabled && Object.values(lines).some((line) => line.enabled);

/** Returns the limits in the form in which the bank expects them. Uses that aren't offered are switched off. */
export function limitsOf(sections: Sections): CardLimits {
  const entries = (["dom", "int"] as const).flatMap((area) =>
    allUses.flatMap((use) => {
      const { enabled, lines } = sections[area];
      const line = lines[use];
      return [
        [`${area}_${use}_enabled`, !!line?.enabled],
        [`${area}_${uses[use].limit}`, line ? limitOf({ ...line, enabled: enabled && line.enabled }) : 0],
      ];
    }),
  );
  const nfcIndicator = sections.dom.lines.nfc ? "NFC" : "";
  return { dom_enabled: isOn(sections.dom), int_enabled: isOn(sections.int), nfcIndicator, ...Object.fromEntries(entries) };
}

/** Returns the limit for one use of the card. Undefined if that use, or the whole area, is switched off. */
export const limitIn = (limits: CardLimits, area: Area, use: Use): number | undefined =>
  limits[`${area}_enabled`] && limits[`${area}_${use}_enabled`] ? (limits[`${area}_${uses[use].limit}`] as number) : undefined;

export const confirmDetails = ({ cardNo, ...limits }: LimitsRequest): Promise<Answer> =>
  baseService.add({ url: "brimoradebitCards/changelimit", version, dedupeKey: [cardNo.value], body: { cardNo: cardNo.value, ...limits } });
