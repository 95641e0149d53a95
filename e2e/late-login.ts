import { createServer } from "node:http";
import type { AddressInfo } from "node:net";

interface LateLogin {
  /** Of the site, for whoever is to meet it. */
  address: string;
  /** Once the bank has signed the user in. */
  arrived: Promise<void>;
  handOver(): void;
}

/** Stands between the app and its bank, and keeps the answer to the first login until it is told to hand it over. */
export async function holdLogin(site: string): Promise<LateLogin> {
  let [arrive, handOver] = [() => {}, () => {}];
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const released = new Promise<void>((resolve) => {
    handOver = resolve;
  });
  let isFirst = true;
  const between = createServer(async (request, response) => {
    const { url = "", method } = request;
    const isHeld = isFirst && url.endsWith("j_security_check");
    if (isHeld) isFirst = false;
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
