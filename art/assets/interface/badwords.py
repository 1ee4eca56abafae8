"""
Scrambles the words that no player's name may contain, for the game with the key of content/wynconfig.txt, and for the server.
"""
import base64
import json
import random

from kit import paths

WORDS = "fuck,Fuck,FUCK,shit,Shit,SHIT,bitch,Bitch,cunt,Cunt,whore,nigger,Nazi,Hitler,傻逼,傻屄,操你,他妈,妈的,婊子,贱人,狗日,强奸"


def scrambled(text, key):
    first, second = key.split(",")
    pad = second.encode()
    noise = random.Random(1).randbytes(ord(first[6]) % 118 or 72)
    return noise + bytes(value ^ pad[i % len(pad)] for i, value in enumerate(text.encode()))


if __name__ == "__main__":
    settings = json.loads((paths.ROOT / "content/wynconfig.txt").read_text())
    with open(paths.content("GameData/China/badword.txt"), "w") as file:
        file.write(base64.b64encode(scrambled(WORDS, settings["wordKey"])).decode() + "\n")
    with open(paths.content("server/badwords.txt"), "w") as file:
        file.write(base64.b64encode(WORDS.encode()).decode() + "\n")
