"""Tomb: two minutes without a tune.  Times in seconds; every list closes on itself at the end of the loop.
   Notes of the bells and of the drones belong to one pentatonic row (D E G A B), so that no meeting is harsh."""

SCORE = dict(
    name='tomb', out='tomb_archive_ambient.mp3', samples=1152 * 4608, bitrate='128k', lufs=-21.0,
    # (note, centre of the swell, length of the swell, level): overlapping breaths; all are low at the seam
    drones=[(38, 21, 41, .30), (50, 18, 35, .8), (57, 32, 38, .75), (62, 47, 34, .45), (38, 61, 48, .30), (50, 63, 42, .8),
            (55, 77, 38, .8), (64, 87, 30, .35), (57, 98, 40, .75), (38, 99, 40, .30), (50, 103, 34, .6),
            (69, 30, 26, .20), (71, 70, 24, .16), (69, 101, 24, .18), (57, 0, 22, .10), (62, 1, 18, .07)],
    # (second, note, strength): far bronze
    bells=[(7.5, 74, .65), (10.6, 69, .45), (29.0, 67, .7), (41.5, 76, .4), (44.2, 74, .35), (58.0, 57, .5),
           (76.5, 69, .65), (79.0, 76, .3), (93.5, 62, .5), (106.0, 74, .4)],
    # (first drop, seconds between drops, drops, pitch Hz, strength, left-right): three places where water falls
    water=[(2.0, 5.6, 21, 1350, .8, -.5), (4.1, 9.3, 12, 2150, .60, .6), (13.0, 17.0, 6, 820, .9, .15)],
    # (second, length, level): air moving in the passage
    air=[(18, 30, .8), (49, 26, .6), (81, 32, .9), (108, 22, .5)],
    # (second, strength): earth settling
    earth=[(36.5, .5), (87.0, .65)],
)
