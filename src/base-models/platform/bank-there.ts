/** True if a bank's server responds at an address, even if it refuses to tell visitors anything. */
export async function isBankAt(server: string): Promise<boolean> {
  const call = { cache: "no-store", signal: AbortSignal.timeout(15_000) } as const;
  const answer = await fetch(`${server.replace(/\/+$/, "")}/pern/v1/bankConfiguration`, call).catch(() => null);
  if (!answer?.ok) return answer?.status === 401 || answer?.status === 403;
  const record = await answer.json().catch(() => null);
  return typeof record === "object" && record !== null;
}
