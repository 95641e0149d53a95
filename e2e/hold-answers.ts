import { createServer } from "node:http";
import type { AddressInfo } from "node:net";

interface LateAnswer {
  /** The address of the site at which responses are delayed. */
  address: string;
  /** Settles once the server has sent the first delayed response. */
  arrived: Promise<void>;
  handOver(): void;
}

/** Starts a proxy between the browser and the server. It holds back the first responses from a path until `handOver` is called. */
export async function holdAnswers(site: string, path: string, count = 1): Promise<LateAnswer> {
  let [arrive, handOver] = [() => {}, () => {}];
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const released = new Promise<void>((resolve) => {
    handOver = resolve;
  });
  let left = count;
  const between = createServer(async (request, response) => {
    const { url = "", method } = request;
    const isHeld = url.endsWith(path) && left-- > 0;
    const headers = Object.entries(request.headers).filter(([name]) => !/^(connection|content-length|host)$/.test(name)) as [
      string,
      string,
    ][];
    const body = method === "GET" ? undefined : Buffer.concat(await request.toArray());
    const answer = await fetch(site + url, { method, headers, body, redirect: "manual" });
    const content = Buffer.from(await answer.arrayBuffer());
    if (isHeld) {
      arrive();
      await released;
    }
    const told = new Headers(answer.headers);
    // `fetch` has already decoded the content.
    for (const name of ["content-encoding", "content-length", "transfer-encoding"]) told.delete(name);
    response.setHeaders(told).writeHead(answer.status).end(content);
  });
  await new Promise<void>((resolve) => between.listen(0, resolve).unref());
  return { address: `http://localhost:${(between.address() as AddressInfo).port}`, arrived, handOver };
}
