// Tests our ChatSocket with the real Socket.IO server. The argument is Lexiglade.Protocol.dll, which sends every message back.
import assert from "node:assert/strict";
import { spawn } from "node:child_process";
import { once } from "node:events";
import { createServer } from "node:http";
import { text } from "node:stream/consumers";
import { Server } from "socket.io";

const http = createServer();

// Fifty echoes are too long for one POST, so the client must obey maxPayload.
const io = new Server(http, { path: "/socket/", pingInterval: 300, pingTimeout: 10_000, maxHttpBufferSize: 2000 });
// Port 0 lets the system choose a free port. It is read once and used again below, because the
// client keeps the address it was started with.
await once(http.listen(0, "127.0.0.1"), "listening");
const { port } = http.address();

const client = spawn("dotnet", [process.argv[2], `http://127.0.0.1:${port}/socket/`], { stdio: ["pipe", "pipe", "inherit"] });
const printed = text(client.stdout);
const connection = () => new Promise(resolve => io.once("connection", resolve));

async function echoes(socket) {
    // U+001E separates the packets in a POST of Engine.IO, so it must arrive escaped. The date
    // must come back as the same string, and null must not be dropped.
    const sent = Array.from({ length: 50 }, (_, n) => ({ n, text: 'Grüße 🦊 "\\\u001e', at: "2026-03-10T12:00:00+02:00", no: null }));
    const heard = [];
    await new Promise((resolve, reject) => {
        // push returns the new length, so the fiftieth message resolves the promise.
        socket.on("chat", message => heard.push(message) === sent.length && resolve());
        socket.once("disconnect", why => reject(new Error(`The line ended: ${why}`)));
        sent.forEach(message => socket.emit("chat", message));
    });
    assert.deepEqual(heard, sent);
}

let socket = await connection();
assert.equal(socket.handshake.headers.apikey, "key-1");
for (let pongs = 0; pongs < 3; pongs++) await once(socket.conn, "heartbeat");
await echoes(socket);
console.log("our client: 50 events there and back, in order, after three pings");

// close stops new connections, and closeAllConnections ends those still open. For two seconds the
// client finds nobody on the port and has to keep trying.
http.close();
http.closeAllConnections();
await new Promise(resolve => setTimeout(resolve, 2000));
http.listen(port, "127.0.0.1");
socket = await connection();
assert.notEqual(socket.handshake.headers.apikey, "key-1");
await echoes(socket);
console.log("our client: the same after a dropped line, with a fresh key");

/**
 * Both listeners stand before "bye" goes out, so neither event can slip by.
 */
const [last, ended] = [once(socket, "bye"), once(socket, "disconnect")];
socket.emit("bye", [1]);
assert.deepEqual(await last, [[1]]);
// This reason means that the client took its leave, not that the line broke.
assert.equal((await ended)[0], "client namespace disconnect");
// The end of its input lets the client's loop finish, which closes the output awaited next.
client.stdin.end();
assert.deepEqual((await printed).trim().split(/\r?\n/), ["open", "closed", "open", "closed"]);
console.log("our client: it sends its last event and takes its leave");
process.exit();
