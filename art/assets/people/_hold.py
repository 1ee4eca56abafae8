"""How the living hold their weapons."""
from kit.figure.hold import Hold
from kit.figure.pose import UPRIGHT

STANCE = UPRIGHT.but(at=(.01, -.01, .93), hips=(1, 0, -24), spine=(2, 0, 4), chest=(3, 0, 8), neck=(4, 0, 4), head=(-5, 0, 9),
                     foot_l=(.11, .17, .085), sole_l=(0, 2), foot_r=(.15, -.14, .085), sole_r=(0, 36), knee=8)

PISTOL = Hold(STANCE.but(grip_r=(.03, .50, 1.40, 1), elbow_r=(.8, 0, -1), wrist_r=(-22, 0), elbow_l=(.8, 0, -1),
                         wrist_l=(-14, 0)),
              fore_end=(.058, -.050, -.077))

RIFLE = Hold(STANCE.but(hips=(2, 0, -34), chest=(5, 0, 9), neck=(8, -5, 6), head=(0, -9, 14),
                        grip_r=(.185, .245, 1.28, 1), elbow_r=(1, -.2, -.5), wrist_r=(-25, -75),
                        elbow_l=(.35, -.1, -1), wrist_l=(10, -90)),
             fore_end=(.050, .215, -.020))

# From the hip, on a sling.
MACHINE_GUN = Hold(STANCE.but(at=(.01, -.02, .91), hips=(3, 0, -30), chest=(6, 0, 10), head=(-8, 0, 14),
                              grip_r=(.20, .07, 1.03, 1), elbow_r=(.5, -1, .1), wrist_r=(0, -15),
                              elbow_l=(.5, -.2, -1), wrist_l=(5, -80)),
                   fore_end=(-.060, .24, .020))
