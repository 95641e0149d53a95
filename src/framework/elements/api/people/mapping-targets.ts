import { observable, observableRef } from "mobx";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import { fetchBusinessUnits } from "@/records/business-units";
import type { MappedTarget, MappingType } from "@/records/mapping-targets";
import { fetchParty, type Party } from "@/records/parties";
import { fetchUserTypes } from "@/records/roles";
import { fetchSegments, type SegmentCriteria } from "@/records/segments";
import { nls } from "@/resources/nls/mapping-target";

/** A target, with the choices in `MappingTarget` that have led to it. */
export interface TargetChoice extends MappedTarget {
  party: Party | null;
  userType: string;
}

export const newTarget = (mappedType: MappingType = "USER"): TargetChoice =>
  observable({ mappedType, mappedValue: "", party: null as Party | null, userType: "" }, { party: observableRef });

/** Clears the chosen target, and the choices that have led to it. */
export const clearTarget = (target: TargetChoice): unknown => Object.assign(target, { mappedValue: "", party: null, userType: "" });

interface Choice {
  value: string;
  label: string;
}

/** Returns the types of targets that the bank offers. */
export async function fetchMappingTypes(): Promise<Choice[]> {
  const { dashboardMappingLevels }: { dashboardMappingLevels: MappingType[] } = await baseService.fetchJSON({ url: "entities" });
  return dashboardMappingLevels.map((value) => ({ value, label: nls.types[value] }));
}

export const fetchSegmentChoices = async (criteria: SegmentCriteria = {}): Promise<Choice[]> =>
  (await fetchSegments(criteria)).map(({ code, name }) => ({ value: code, label: name }));

export const fetchUnitChoices = async (): Promise<Choice[]> =>
  (await fetchBusinessUnits()).map(({ businessUnitCode, businessUnitName }) => ({ value: businessUnitCode, label: businessUnitName }));

const named = (choices: readonly Choice[], code: string) => choices.find(({ value }) => value === code)?.label ?? code;

const names: Record<MappingType, (value: string) => Promise<string>> = {
  USER: async (userName) => userName,
  async PARTY(id) {
    const { personalDetails } = await fetchParty(id);
    return format(nls.party, { name: personalDetails.fullName, partyid: id });
  },
  SEGMENT: async (code) => named(await fetchSegmentChoices(), code),
  ROLE: async (id) => named(await fetchUserTypes(), id),
  BANK: async (code) => named(await fetchUnitChoices(), code),
};

/** Returns the name of a target for lists and reviews, or its key if the name can't be read, e.g. because the target was deleted. */
export const nameOfTarget = ({ mappedType, mappedValue }: MappedTarget): Promise<string> =>
  unlessLate(() => names[mappedType](mappedValue), mappedValue);
