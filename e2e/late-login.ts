import { createServer } from "node:http";
import type { AddressInfo } from "node:net";

interface LateAnswer {
  /** The site's address at which answers are late. */
  address: string;
  /** Settles once the server has sent the first of them. */
  arrived: Promise<void>;
  handOver(): void;
}

/** Stands between the browser and the server, and keeps the first answers from a path until `handOver` is called. */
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
    for (const name of ["content-encoding", "content-length", "transfer-encoding"]) told.delete(name); // its content is read already
    response.setHeaders(told).writeHead(answer.status).end(content);
  });
  await new Promise<void>((resolve) => between.listen(0, resolve).unref());
  return { address: `http://localhost:${(between.address() as AddressInfo).port}`, arrived, handOver };
}
