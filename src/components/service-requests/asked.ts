import type { Row } from "@/framework/elements/api/display/rows";
import type { ServiceRequest } from "@/records/service-requests";
import { nls } from "./asked.texts";

interface Element {
  label: string;
  displayValues?: string[];
}

const labels: Record<string, string> = nls;

/** Returns the details of a service request. Those without a label are left out, as only the bank's systems need them. */
export function askedRows({ requestData }: Pick<ServiceRequest, "requestData">): Row[] {
  const { elements = [] }: { elements?: Element[] } = JSON.parse(requestData || "{}");
  return elements.flatMap(({ label, displayValues }) => (labels[label] ? { label: labels[label], value: displayValues } : []));
}
