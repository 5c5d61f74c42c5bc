// Tests our server with the real Socket.IO client. The arguments are Lexiglade.Server.dll and a folder for its data.
import assert from "node:assert/strict";
import { spawn } from "node:child_process";
import { once } from "node:events";
import { connect, createServer } from "node:net";
import { io } from "socket.io-client";

const [program, folder] = process.argv.slice(2);
const server = spawn("dotnet", [program, "--data", folder, "--listen", "http://127.0.0.1:0"], { stdio: ["ignore", "pipe", "inherit"] });
// Stops the server also when a failed assertion ends the script.
process.on("exit", () => server.kill());
/**
 * With port 0 the real address is known only from what the server prints, so it is cut out of the
 * first output.
 */
const address = new URL(String(await once(server.stdout, "data")).match(/http:[/0-9.:]+/)[0]);

// Bob's connection to the server, which can be cut.
const wires = [];
let isCut = false;
const relay = createServer(near => {
    if (isCut) return near.destroy();
    const far = connect(address.port, address.hostname);
    // on returns the socket itself, so both ends land in wires. The empty handlers keep a reset
    // connection from ending the process.
    for (const end of [near, far]) wires.push(end.on("error", () => {}));
    near.pipe(far).pipe(near);
});
await once(relay.listen(0, "127.0.0.1"), "listening");

const next = (emitter, name) => new Promise(resolve => emitter.once(name, resolve));
/**
 * forceNew gives each call a connection manager of its own, so Ann and the stranger share no
 * headers although they dial the same origin.
 */
const dial = (origin, apikey) => io(origin, { path: "/socket/", extraHeaders: { apikey }, forceNew: true });

async function post(path, apikey = "", body = {}) {
    const reply = await (await fetch(new URL(path, address), { method: "POST", headers: { apikey }, body: JSON.stringify(body) })).json();
    assert.equal(reply.result, "success");
    return reply;
}

/**
 * The server speaks first, and the answer and the request to enter follow its question. A new
 * connection has to go through this again, as Bob's does after the cut. teamId must be set by
 * then.
 */
async function enter({ socket, userId }) {
    assert.ok((await next(socket, "requestInfo")).cid);
    socket.emit("responseInfo", { userId });
    socket.emit("enterTeamChat", { teamId, userId });
    assert.deepEqual(await next(socket, "enterTeamResult"), { result: true });
}

async function say(speaker, hearer, messages) {
    const heard = [];
    await new Promise(resolve => {
        // Removing the previous listener keeps an earlier call from also collecting these
        // messages. An empty list would never resolve.
        hearer.socket.off("chat").on("chat", message => heard.push(message.context) === messages.length && resolve());
        for (const message of messages) speaker.socket.emit("chat", { teamId, type: "n", subType: "", userId: speaker.userId, message });
    });
    assert.deepEqual(heard, messages);
}

const [ann, bob] = [await post("/account/CreateId"), await post("/account/CreateId")];
const { teamId } = await post("/teams/create", ann.session, { userName: "Ann", name: "Foxes", type: "Open" });
await post("/teams/members/create", bob.session, { teamId, name: "Bob" });

const stranger = dial(address.origin, "no key");
assert.equal((await next(stranger, "connect_error")).description, 401);
stranger.close();

// Ann dials the server directly, so the cut must not touch her, and a disconnect of hers fails the
// test. Bob goes through the relay.
ann.socket = dial(address.origin, ann.session).on("disconnect", why => assert.fail(`Ann's line ended: ${why}`));
bob.socket = dial(`http://127.0.0.1:${relay.address().port}`, bob.session);
await Promise.all([enter(ann), enter(bob)]);

// Too long for one POST. With the question below, these are as many messages as an account may send in ten seconds.
const early = Array.from({ length: 9 }, (_, n) => `${n} Grüße 🦊 "\\\u001e ${("o" + "\u20dd".repeat(7)).repeat(480)}`);
await say(ann, bob, early);
console.log("our server: 9 long messages from one client to another, in order");

isCut = true;
wires.forEach(wire => wire.destroy());
await next(bob.socket, "disconnect");
ann.socket.emit("chatlog", { teamId });
await next(ann.socket, "chatlog");
// Ann hears herself, since Bob is away. This is the message he has to find in the log.
await say(ann, ann, ["Where is Bob?"]);
// Waits until an attempt to reconnect has failed, which proves that the relay was really shut
// before it opens again.
await next(bob.socket.io, "reconnect_error");
isCut = false;
await enter(bob);
bob.socket.emit("chatlog", { teamId });
assert.deepEqual((await next(bob.socket, "chatlog")).map(message => message.context), [...early, "Where is Bob?"]);
console.log("our server: after a dropped line the client comes back to the full log");

// The second ping comes only after a reply to the first.
await next(ann.socket.io, "ping");
await next(ann.socket.io, "ping");
await say(bob, ann, ["Still here"]);
console.log("our server: the lines hold through two pings");
// The open sockets would keep the process alive. Leaving also runs the exit handler that kills the
// server.
process.exit();
