import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import type { Challenge } from "@/base-models/second-factor";
import { baseService, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";
import { screenFor } from "@/framework/elements/2fa/generic-authentication/factor-screen";
import { findComponent } from "@/framework/registry";
import type { AuthenticationFactor, AuthenticationMaintenance } from "@/records/authentication";
import { fetchQuestionConfiguration, fetchQuestions } from "@/records/security-questions";
import { fetchCatalogueTasks } from "@/records/tasks";
import { nls } from "./authentication.texts";

export type TaskType = keyof typeof nls.types;

export interface Transaction {
  id: string;
  name: string;
  type: TaskType;
}

/** Returns the transactions that can ask for a second factor. */
export async function fetchTransactionsForMaintenance(): Promise<readonly Transaction[]> {
  const types = Object.keys(nls.types) as TaskType[];
  const read = async (type: TaskType): Promise<Transaction[]> => {
    const tasks = await fetchCatalogueTasks({ aspects: "2fa", taskType: type, view: "list" });
    return tasks.map(({ id, name }) => ({ id, name, type }));
  };
  return (await Promise.all(types.map(read))).flat();
}

export const maintenanceOf = (targetValue: string) => ({
  url: "authenticationMaintenances" as const,
  query: { targetType: "SEGMENT", targetValue },
});

/** Returns the settings of a segment. Null if the response is empty, i.e. nothing has been set up. */
export async function fetchSegementAuthenticationMaintenance(targetValue: string): Promise<AuthenticationMaintenance | null> {
  const maintenance: Partial<AuthenticationMaintenance> = await fetchOnlyRecord({ ...maintenanceOf(targetValue), optional: true });
  if (!maintenance.targetValue) return null;
  return { version: 0, targetType: "SEGMENT", targetValue, maintenances: [], ...maintenance }; // not every bank returns a version
}

export const factorName = (factor: AuthenticationFactor): string => nls.factors[factor] ?? factor;

/**
 * True if users can enter this factor: some have screens only in the bank's layer. A factor that the app doesn't know is accepted, since
 * the bank offers it.
 */
function canBeGiven(authType: AuthenticationFactor): boolean {
  const name = screenFor({ authType } as Challenge);
  return !name || !!findComponent(name, "2fa");
}

export async function fetchChallenges(userSegment: string): Promise<readonly { value: AuthenticationFactor; label: string }[]> {
  const challengeTypes: AuthenticationFactor[] = await fetchOnlyList({
    url: "configurations/authentication",
    query: { userSegment },
  });
  return challengeTypes.filter(canBeGiven).map((value) => ({ value, label: factorName(value) }));
}

const mostQuestions = 5;

/** Returns how many security questions a transaction can ask for, and how many each customer has answered at least. */
export async function fetchQuestionLimits(): Promise<{ most: number; least: number }> {
  const [questions, { noOfQuestions: least }] = await Promise.all([
    unlessFailed(fetchQuestions),
    unlessFailed(fetchQuestionConfiguration, { noOfQuestions: mostQuestions }),
  ]);
  return { most: Math.min(mostQuestions, questions?.length ?? mostQuestions), least };
}

export const saveMaintenance = (maintenance: AuthenticationMaintenance): Promise<Answer> =>
  (maintenance.version == null ? baseService.add : baseService.update)({
    url: "authenticationMaintenances",
    body: maintenance,
  });
