"""Tomb: two and a half minutes without a tune.  Times in seconds; every list closes on itself at the end of the loop.
   Notes of the bells and of the drones belong to one pentatonic row (D E G A B), so that no meeting is harsh.
   The game plays it at an eighth of full volume and on a phone: the file is loud, and what matters lies above 200 Hz."""

SCORE = dict(
    name='tomb', out='tomb_archive_ambient.mp3', samples=1152 * 5934, lead=.4, bitrate='96k', lufs=-16.5,
    # (note, centre of the swell, length of the swell, level): overlapping breaths; all are low at the seam
    drones=[(38, 21, 41, .15), (50, 18, 35, .48), (57, 32, 38, .48), (62, 47, 34, .30), (38, 61, 48, .15), (50, 63, 42, .48),
            (55, 77, 38, .48), (64, 88, 30, .24), (57, 99, 40, .48), (38, 102, 40, .15), (50, 108, 38, .42), (52, 124, 34, .36), (59, 132, 30, .27),
            (69, 30, 26, .13), (71, 70, 24, .11), (69, 104, 24, .12), (74, 128, 18, .07), (57, 0, 24, .13), (62, 1, 18, .09),
            (50, 8, 19, .30), (55, 145, 17, .26)],
    # (second, note, strength): far bronze
    bells=[(7.5, 74, .6), (10.6, 69, .45), (29.0, 67, .65), (58.0, 57, .5), (61.4, 69, .3), (93.5, 62, .5), (121.0, 76, .35), (124.6, 74, .3)],
    # (first drop, seconds between drops, drops, pitch Hz, strength, left-right): three places where water falls
    water=[(2.0, 5.9, 25, 1350, .8, -.5), (4.1, 9.7, 15, 2150, .55, .6), (13.0, 19.0, 7, 820, .9, .15)],
    # (second, length, level): air moving in the passage
    air=[(18, 30, .8), (49, 26, .6), (83, 32, .9), (116, 26, .6), (141, 22, .6)],
    # (second, strength): earth settling
    earth=[(36.5, .5), (88.0, .65), (143.0, .35)],
    # (second, what, strength, left-right): a link of chain, stone on stone, somebody knocks.  Nobody explains them
    things=[(41.2, 'link', .5, .7), (41.9, 'link', .3, .7), (72.0, 'drag', .7, -.6), (109.4, 'knock', .55, .35), (110.9, 'knock', .6, .35), (112.5, 'knock', .5, .35),
            (135.5, 'link', .3, -.7)],
)
