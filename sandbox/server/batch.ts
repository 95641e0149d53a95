import type { BatchAnswer } from "@/base-models/request";
import { digits } from "./digits";
import type { Directory } from "./directory";
import { readingSecrets } from "./encryption";
import { checkFactors } from "./factor";
import { Refusal, refuse } from "./refusal";
import { refusalAnswer } from "./refusal-answer";
import { contentOf, resourceOf } from "./request";
import { type Accepted, type Asked, accept, alikeTo, carryOut, checkTwice, confirmedBy, levelsOf, wordingOf } from "./serve";
import { newTokens, takeToken } from "./session";
import { snapshot } from "./state";

type Entry = Omit<BatchAnswer["batchDetailResponseDTOList"][number], "responseObj">;

/**
 * Serves several requests that were sent as one. Each has a token of its own and is subject to the same rules as a single request.
 * A second factor is asked for once, before any of them runs. The outcome of one doesn't affect the others.
 */
export async function serveBatch(batch: Asked, directory: Directory): Promise<Response> {
  const session = batch.visit.session ?? refuse("PERN_COM_0401", "Please log in first.", 401);
  takeToken(session, batch.headers.get("x-nonce"), batch.method);
  const parts = partsOf(batch, directory);
  const accepted = readingSecrets(() => {
    const ready = parts.map((part) => orRefusal(() => accept(part, directory)));
    const calls = ready.filter((part): part is Accepted => !(part instanceof Refusal));
    const alike = calls.map((part) => orRefusal(() => alikeTo(part)));
    checkTwice(
      alike.flatMap((found) => (found instanceof Refusal ? [] : found)),
      batch.headers,
    );
    const [challenged, ...others] = calls.filter((part) => levelsOf(part).length > 0);
    if (challenged) {
      const request = wordingOf({ ...batch, body: parts.map(wordingOf).join("\n") });
      const { name } = confirmedBy(challenged)!;
      // Asks for the factors of all requests, so that one that is easily confirmed can't cover others that need more.
      const levels = new Map([challenged, ...others].flatMap(levelsOf).map((level) => [level.factor, level]));
      checkFactors([...levels.values()], challenged.call.user, request, name, batch.headers);
    }
    return ready;
  });

  const entries: Entry[] = [];
  let past: (() => void) | undefined;
  const note = () => {
    past ??= snapshot(); // one for all requests, as there may be a thousand
    return past;
  };
  /** If the batch continues a request that was sent back, the first request that the bank accepts replaces it. */
  let replaces = batch.headers.get("TRANSACTION_REFERENCE_NO");
  for (const [index, part] of accepted.entries()) {
    const { headers } = parts[index]!;
    if (replaces) headers.set("TRANSACTION_REFERENCE_NO", replaces);
    const refused = (error: unknown) => refusalAnswer(error, batch.headers.get("Accept-Language"));
    const answer = part instanceof Refusal ? refused(part) : await carryOut(part, directory, note).catch(refused);
    if (answer.ok) replaces = null;
    entries.push({
      status: answer.status,
      header: { ...Object.fromEntries(answer.headers), "x-nonce": newTokens(session) },
      responseText: (await answer.text()) || "{}",
      sequenceId: headers.get("Content-Id") ?? undefined,
    });
  }
  const [message, ...relatedMessage] = entries.filter(({ status }) => status >= 400).map((entry) => JSON.parse(entry.responseText).message);
  const answer = { batchDetailResponseDTOList: entries, ...(message && { message: { ...message, relatedMessage } }) };
  return Response.json(answer, { headers: { BATCH_ID: digits(12) } });
}

function orRefusal<T>(run: () => T): T | Refusal {
  try {
    return run();
  } catch (error) {
    if (error instanceof Refusal) return error;
    throw error;
  }
}

/**
 * Splits a batch into its requests. Each part has header lines, an empty line, the request line and, after another empty line, perhaps a
 * body.
 */
export function partsOf({ body, headers, path, visit }: Asked, directory: Directory): Asked[] {
  const boundary = headers.get("boundary") || refuse("PERN_COM_0400", "The batch has no boundary.");
  const version = path.replace(/\/batch$/, "");
  const texts = String(body).split(`--${boundary}`).slice(1, -1);
  return texts.map((text) => {
    const [head = "", line = "", ...payload] = text.trim().split("\r\n\r\n");
    const [method = "", address = ""] = line.split(" ");
    // Services below `ext/v1` have no batch of their own, so their requests are sent here, too.
    const places = [version, "ext/v1"].map((root) => resourceOf(`http://batch/pern/${root}/${address}`, directory));
    return {
      method,
      ...(places.find(({ path }) => directory.methodsOf(path).length) ?? places[0]!),
      address,
      headers: new Headers(head.split("\r\n").map((header) => /^([^:]+):\s*(.*)$/.exec(header)!.slice(1) as [string, string])),
      body: contentOf(payload.join("\r\n\r\n")),
      visit,
    };
  });
}
